// Shows `stopped.html` in the operator's language. It uses nothing of the application's page, which may be what failed.
const { locale } = JSON.parse(localStorage.getItem('preferences') ?? '{}');
const texts = [...document.querySelectorAll('main')];
const own = texts.find(({ lang }) => lang === locale) ?? texts[0];
for (const text of texts) text.hidden = text !== own;
