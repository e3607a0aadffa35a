namespace SlotGame.Localization;

using Pelmora.Engine;

public sealed class LocalizationTextUI : LocalizationBehaviour
{
    public string id = "";

    /// <summary>The text on the same object unless another is given.</summary>
    public Text? text;

    public override void Initialize() => text = text.OrNull() ?? GetComponent<Text>();

    public override void OnLanguageChanged(SystemLanguage language)
    {
        if (text.Exists())
            text.Content = LocalizationSystem.Instance.GetText(id);
    }
}
