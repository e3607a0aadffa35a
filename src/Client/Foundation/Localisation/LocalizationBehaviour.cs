/*
 * Connects a component to LocalizationSystem from Start until OnDestroy, with Initialize running
 * before the first OnLanguageChanged.
 */
namespace SlotGame.Localization;

using Pelmora.Engine;

/// <summary>Shows something that depends on the language, and follows its changes.</summary>
public abstract class LocalizationBehaviour : Component
{
    public virtual void Initialize() { }

    public virtual void OnLanguageChanged(SystemLanguage language) { }

    protected override void Start()
    {
        Initialize();
        LocalizationSystem.Instance.onLanguageChanged += OnLanguageChanged;
        // The event fires only on a later change, so the current language is applied here.
        OnLanguageChanged(LocalizationSystem.Instance.Language);
    }

    protected override void OnDestroy() => LocalizationSystem.Instance.onLanguageChanged -= OnLanguageChanged;
}
