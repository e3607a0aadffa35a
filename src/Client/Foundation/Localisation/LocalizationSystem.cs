namespace SlotGame.Localization;

using System.Text.Json;

/// <summary>Holds the texts of the loaded scenes by language and finds them by their ids.</summary>
public sealed class LocalizationSystem : Singleton<LocalizationSystem>
{
    /// <summary>In the order in which they were added.</summary>
    readonly OrderedDictionary<string, Dictionary<string, Dictionary<string, string>>> scriptList = [];
    SystemLanguage currentLanguage = SystemLanguage.English;

    public event Action<SystemLanguage>? onLanguageChanged;

    public SystemLanguage Language
    {
        get => currentLanguage;
        set
        {
            if (currentLanguage == value)
                return;
            currentLanguage = value;
            onLanguageChanged?.Invoke(value);
        }
    }

    /// <summary>Where texts are looked for that the current language lacks; unknown means nowhere.</summary>
    public SystemLanguage FallbackLanguage { get; set; }

    /// <summary>An id that is taken keeps its first script.</summary>
    public void AddScript(string id, string json)
    {
        if (scriptList.ContainsKey(id))
            return;
        Dictionary<string, Dictionary<string, string>> languages = [];
        foreach (LanguageScript script in JsonSerializer.Deserialize<LanguageScript[]>(json) ?? [])
        {
            Dictionary<string, string> texts = [];
            foreach (LanguageText text in script.text ?? [])
                texts.TryAdd(text.id, text.value);
            languages.TryAdd(script.lang, texts);
        }
        scriptList.Add(id, languages);
    }

    public void RemoveScript(string id) => scriptList.Remove(id);

    public string GetText(string id) =>
        GetText($"{currentLanguage}", FallbackLanguage == SystemLanguage.Unknown ? null : $"{FallbackLanguage}", id);

    /// <summary>The first script that knows the language decides, whether it has the text or not.</summary>
    public string GetText(string language, string? fallbacklanguage, string id)
    {
        if (string.IsNullOrEmpty(id))
            return "";
        foreach (Dictionary<string, Dictionary<string, string>> languages in scriptList.Values)
        {
            if (!languages.TryGetValue(language, out Dictionary<string, string>? texts))
                continue;
            if (texts.TryGetValue(id, out string? text))
                return text;
            break;
        }
        return string.IsNullOrEmpty(fallbacklanguage) ? "" : GetText(fallbacklanguage, null, id);
    }

    sealed record LanguageScript(string lang, LanguageText[]? text);

    sealed record LanguageText(string id, string value);
}
