namespace Keltro.UI;

using System.Numerics;
using Pelmora.Engine;

/// <summary>A short text whose letters climb like steps, each on a text of its own.</summary>
public class SlantedText : Component
{
    /// <summary>One for each letter.</summary>
    public Text[] texts = [];

    /// <summary>For letters that have no width of their own.</summary>
    public float defaultTextWidth = 100;

    /// <summary>How much higher each letter stands.</summary>
    public float verticalSpace = 10;
    public CharacterInfo[] charWidths = [];

    string currentString = "";

    public string text
    {
        get => currentString;
        set => UpdateTexts(value);
    }

    /// <summary>Letters for which there is no text are left out.</summary>
    public void UpdateTexts(string value)
    {
        if (texts.Length == 0)
            return;
        currentString = value;
        if (value.Length == 0)
        {
            ClearTexts();
            return;
        }
        CharacterInfo? first = GetCharWidth(value[0]);
        float x = ((first?.width ?? defaultTextWidth) - GetStringWidth(value) - (first?.offsetX ?? 0)) / 2;
        for (int i = 0; i < texts.Length; i++)
        {
            texts[i].SceneObject.SetActive(i < value.Length);
            if (i >= value.Length)
                continue;
            CharacterInfo? info = GetCharWidth(value[i]);
            x += info?.offsetX ?? 0;
            texts[i].Content = value[i].ToString();
            texts[i].Transform.LocalPosition = new Vector3(x, verticalSpace * i, 0);
            x += info?.width ?? defaultTextWidth;
        }
    }

    public void ClearTexts()
    {
        foreach (Text letter in texts)
        {
            letter.Content = "";
            letter.SceneObject.SetActive(false);
        }
    }

    public float GetStringWidth(string value) =>
        value.Sum(letter => GetCharWidth(letter) is { } info ? info.width + info.offsetX : defaultTextWidth);

    public CharacterInfo? GetCharWidth(char letter) => Array.Find(charWidths, info => info.character == letter);

    [AuthoredRecord]
    public class CharacterInfo
    {
        public char character;
        public float width;

        /// <summary>Moves the letter and all that follow.</summary>
        public float offsetX;
    }
}
