namespace Keltro.UI;

using Pelmora.Engine;
using SlotGame;

/// <summary>A text with an object for each letter, which the layout of this object places.</summary>
public class TextGroup : Component
{
    const int LettersAtFirst = 4;

    public SceneObject textPoolRoot;

    /// <summary>What a letter is copied from.</summary>
    public Text textRef;
    [Authored] string textValue = "";

    readonly List<Text> texts = [];
    SceneObjectPool<Text>? textPool;
    string latestTextValue = "";

    /// <summary>The empty text leaves the letters as they are.</summary>
    public string TextValue
    {
        get => textValue;
        set
        {
            textValue = value;
            UpdateText();
        }
    }

    public void Init() =>
        textPool = new SceneObjectPool<Text>(textPoolRoot, LettersAtFirst, () => textRef.CopyObject(), autoPooling: true, autoActivating: true);

    public void UpdateText()
    {
        if (textPool is null)
            Init();
        if (textValue.Length > 0 && textValue != latestTextValue)
        {
            foreach (Text letter in texts)
                textPool!.Return(letter);
            texts.Clear();
            foreach (char character in textValue)
            {
                Text letter = textPool!.Get();
                letter.Content = character.ToString();
                letter.Transform.SetParent(Transform, true);
                letter.Transform.SetAsLastSibling();
                texts.Add(letter);
            }
        }
        latestTextValue = textValue;
    }
}
