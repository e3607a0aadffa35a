namespace SlotGame;

using System.Numerics;
using Pelmora.Engine;

partial class CommonExtensions
{
    const float PictureFadeDuration = 0.3f;

    public static void SetAlpha(this Text text, float alpha) => text.Color = text.Color.WithAlpha(alpha);

    /// <summary>Fades the picture in, fitted. Without one the image is empty and can't be seen.</summary>
    public static void SetPicture(this Image image, Sprite? picture)
    {
        Tweens.Kill(image);
        image.Color = Color.Clear;
        image.Sprite = picture;
        if (picture is null)
            return;
        image.TweenFade(1, PictureFadeDuration);
        image.ScaleToFit(picture);
    }

    /// <summary>Makes up for the room that a picture leaves in a square when it keeps its shape.</summary>
    public static void ScaleToFit(this Image image, Sprite picture)
    {
        Vector2 size = picture.Size;
        image.PreserveAspect = true;
        image.ScaleEvenly(MathF.Max(size.X / size.Y, size.Y / size.X));
    }

    /// <summary>Makes the longer side of the image's picture this long.</summary>
    public static void ScaleToFit(this Image image, float targetSize)
    {
        if (!image.Sprite.Exists())
            return;
        image.SetNativeSize();
        image.PreserveAspect = true;
        Vector2 size = image.RectTransform.Size;
        image.ScaleEvenly(targetSize / MathF.Max(size.X, size.Y));
    }

    static void ScaleEvenly(this Image image, float scale) => image.Transform.LocalScale = new Vector3(scale, scale, 1);
}
