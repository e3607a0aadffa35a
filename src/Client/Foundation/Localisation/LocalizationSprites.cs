/*
 * Picks the sprite whose entry matches the language and hands it to a subclass, which shows it on
 * an image or a sprite renderer. The inherited Start calls Initialize to find that target before
 * the first OnLanguageChanged.
 */
namespace SlotGame.Localization;

using Pelmora.Engine;

/// <summary>Chooses a picture by the language.</summary>
public abstract class LocalizationBaseSprite : LocalizationBehaviour
{
    public SpriteInfo[] spriteInfos = [];

    public override void OnLanguageChanged(SystemLanguage language)
    {
        SystemLanguage fallback = LocalizationSystem.Instance.FallbackLanguage;
        // With only an English entry and English as fallback, French gets the English sprite; with
        // fallback Unknown, null. A matching entry without a sprite counts as found, so the
        // fallback isn't tried.
        SpriteInfo? info = Find(language) ?? (fallback == SystemLanguage.Unknown ? null : Find(fallback));
        OnSpriteChanged(info?.sprite);
    }

    public virtual void OnSpriteChanged(Sprite? sprite) { }

    SpriteInfo? Find(SystemLanguage language) => Array.Find(spriteInfos, info => info.language == language);

    [AuthoredRecord]
    public sealed class SpriteInfo
    {
        public SystemLanguage language = SystemLanguage.English;
        public Sprite? sprite;
    }
}

public sealed class LocalizationImage : LocalizationBaseSprite
{
    public Image? image;

    public override void Initialize() => image = image.OrNull() ?? GetComponent<Image>();

    public override void OnSpriteChanged(Sprite? sprite)
    {
        // Null is assigned as well, so the previous language's picture doesn't stay.
        if (image.Exists())
            image.Sprite = sprite;
    }
}

public sealed class LocalizationSpriteRenderer : LocalizationBaseSprite
{
    public SpriteRenderer? spriteRenderer;

    public override void Initialize() => spriteRenderer = spriteRenderer.OrNull() ?? GetComponent<SpriteRenderer>();

    public override void OnSpriteChanged(Sprite? sprite)
    {
        if (spriteRenderer.Exists())
            spriteRenderer.Sprite = sprite;
    }
}
