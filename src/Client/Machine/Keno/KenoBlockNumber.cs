/*
 * Draws a number as a centred row of digit pictures. SetNumber passes over a number already shown
 * and otherwise has ForceUpdate hide the old digits, fill images and place them. Images are kept
 * for reuse: totalImageList holds those made so far, and currentImageList the ones in use, taken
 * from its start.
 */
namespace SlotGame.Machine;

using System.Globalization;
using System.Numerics;
using Pelmora.Engine;

/// <summary>Writes a number with a picture for each digit.</summary>
public class KenoBlockNumber : Component
{
    /// <summary>Between two digits.</summary>
    public float space;

    public Sprite? spriteNum0, spriteNum1, spriteNum2, spriteNum3, spriteNum4, spriteNum5, spriteNum6, spriteNum7, spriteNum8, spriteNum9;

    readonly List<Image> totalImageList = [];
    readonly List<Image> currentImageList = [];
    /// <summary>
    /// No number is set yet. Without this, a first 0 would equal currentNumber and not be drawn.
    /// </summary>
    bool firstUpdate = true;
    uint currentNumber;

    public uint Number { get => GetNumber(); set => SetNumber(value); }

    public uint GetNumber() => currentNumber;

    public void SetNumber(uint value)
    {
        if (!firstUpdate && value == currentNumber)
            return;
        firstUpdate = false;
        currentNumber = value;
        ForceUpdate();
    }

    public void Clear()
    {
        HideDigits();
        currentNumber = 0;
        firstUpdate = true;
    }

    /// <summary>
    /// Redraws the same number, for instance after space or a sprite has changed; before the first
    /// number it does nothing.
    /// </summary>
    public void ForceUpdate()
    {
        if (firstUpdate)
            return;
        HideDigits();
        Sprite?[] sprites = [spriteNum0, spriteNum1, spriteNum2, spriteNum3, spriteNum4, spriteNum5, spriteNum6, spriteNum7, spriteNum8, spriteNum9];
        // A digit without a sprite is left out, and the others close up.
        foreach (char digit in currentNumber.ToString(CultureInfo.InvariantCulture))
            if (sprites[digit - '0'] is { } sprite)
                AddDigit(digit, sprite);
        // Two digits 20 wide with a space of 4 take 44, so left is -22 and their centres lie at
        // -12 and 12.
        float left = -(currentImageList.Sum(image => image.RectTransform.Size.X) + space * (currentImageList.Count - 1)) / 2;
        foreach (Image image in currentImageList)
        {
            float width = image.RectTransform.Size.X;
            image.RectTransform.AnchoredPosition = new Vector2(left + width / 2, 0);
            left += width + space;
        }
    }

    void AddDigit(char digit, Sprite sprite)
    {
        // A new image is made only when those already made are in use.
        if (currentImageList.Count == totalImageList.Count)
            totalImageList.Add(new SceneObject("", Transform, rect: true) { Layer = SceneObject.Layer }.AddComponent<Image>());
        Image image = totalImageList[currentImageList.Count];
        currentImageList.Add(image);
        image.SceneObject.SetActive(true);
        image.Name = StringUtils.Format("Number_{0}", $"{digit}");
        image.Transform.LocalScale = Vector3.One;
        image.Sprite = sprite;
        image.HitTarget = false;
        // The layout reads the widths afterwards, so the size must follow the sprite.
        image.SetNativeSize();
    }

    void HideDigits()
    {
        foreach (Image image in currentImageList)
        {
            image.SceneObject.SetActive(false);
            image.Sprite = null;
        }
        currentImageList.Clear();
    }
}
