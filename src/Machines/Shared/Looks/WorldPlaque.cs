namespace Pelmora.Content;

using Pelmora.Engine;

public static class WorldPlaque
{
    /// <summary>The rim of a popup's plaque is too heavy for a small sign.</summary>
    const float RimScale = 0.4f;

    /// <summary>A sign in the machine's metal, among sprites. What is put on it keeps its own size.</summary>
    public static Transform Signboard(this Component parent, Theme theme, float width, float height, int order)
    {
        Transform sign = parent.Child<Transform>("signboard");
        sign.Sprite(ThemeArt.Plaque(theme), order).Sized(width / RimScale, height / RimScale).Scaled(RimScale);
        return sign;
    }

    /// <summary>The same on a canvas.</summary>
    public static RectTransform SignBox(this Component parent, Theme theme, float width, float height)
    {
        RectTransform sign = parent.Box("signboard", width, height);
        sign.Picture(ThemeArt.Plaque(theme), width / RimScale, height / RimScale).Scaled(RimScale);
        return sign;
    }
}
