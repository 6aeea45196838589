// The colours that the operator has chosen in Settings: "light", "dark" or those of the system.
const { colours } = JSON.parse(localStorage.preferences ?? '{}');
if (colours) document.documentElement.classList.add(colours);
