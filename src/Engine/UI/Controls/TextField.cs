namespace Pelmora.Engine;

using System.Numerics;

/// <summary>A line of text that the player types.</summary>
public sealed class TextField : Control, IPointerClick, ISubmit
{
    const float CaretWidth = 2;
    const float BlinkSeconds = 0.5f;
    const double FirstRepeat = 0.4;
    const double NextRepeat = 0.04;

    public Text display;
    [Authored(Optional = true)] public Text? placeholder;
    [Authored] string content = "";

    /// <summary>0 means no limit.</summary>
    public int characterLimit;
    public bool multiline;
    public BoundEvent<string> changed = new();

    /// <summary>When the player has finished typing, or has turned to something else.</summary>
    public BoundEvent<string> ended = new();

    Image? caret;
    string before = "";
    int position;
    int firstShown;
    double caretSince;
    (Key Key, double Next) repeating;

    /// <summary>Asked for each typed character at its position: what to put there, or '\0' to refuse it.</summary>
    [field: NotAuthored] public Func<string, int, char, char>? Filter { get; set; }

    public string Content { get => content; set => Set(value ?? "", true); }

    public bool IsFocused { get; private set; }

    /// <summary>Where the next character goes.</summary>
    public int CaretPosition
    {
        get => position;
        set
        {
            position = Math.Clamp(value, 0, content.Length);
            if (position > 0 && position < content.Length && char.IsLowSurrogate(content[position]))
                position--;
            caretSince = Clock.RealNow;
            ShowContent();
        }
    }

    /// <summary>Takes the keyboard.</summary>
    public void Activate()
    {
        if (IsFocused || !IsActiveAndEnabled || !IsInteractable || SceneObject.World is not { } world)
            return;
        PointerSystem.Of(world).Focus(this);
        IsFocused = true;
        before = content;
        CaretPosition = content.Length;
    }

    /// <summary>Gives the keyboard back and keeps what was typed.</summary>
    public void Deactivate()
    {
        if (!IsFocused)
            return;
        IsFocused = false;
        if (SceneObject.World is { } world)
            PointerSystem.Of(world).Unfocus(this);
        firstShown = 0;
        ShowContent();
        ended.Invoke(content);
    }

    public void OnPointerClick(PointerEvent e)
    {
        bool wasFocused = IsFocused;
        Activate();
        if (wasFocused && Pointers.ToLocal(display.RectTransform, e.Position, e.PressCamera, out Vector2 at))
            CaretPosition = firstShown + display.Layout.IndexAt(at);
    }

    public void OnSubmit() => Activate();

    protected internal override void OnEnable()
    {
        base.OnEnable();
        ShowContent();
    }

    protected internal override void OnDisable()
    {
        Deactivate();
        base.OnDisable();
    }

    protected internal override void LateUpdate()
    {
        if (caret.Exists())
            caret.Enabled = IsFocused && (Clock.RealNow - caretSince) % (BlinkSeconds * 2) < BlinkSeconds;
    }

    /// <summary>Takes what was typed in this frame. Keys that mean something here are used up, so that nobody else acts on them.</summary>
    internal void TakeKeys(InputState input)
    {
        foreach (char typed in input.Typed)
            Type(typed);
        if (WasPressed(input, Key.Backspace) && position > 0)
            Erase(position - (position > 1 && char.IsLowSurrogate(content[position - 1]) ? 2 : 1), position);
        if (WasPressed(input, Key.Delete) && position < content.Length)
            Erase(position, position + (char.IsHighSurrogate(content[position]) && position + 1 < content.Length ? 2 : 1));
        if (WasPressed(input, Key.Left))
            CaretPosition--;
        if (WasPressed(input, Key.Right))
            CaretPosition += position < content.Length && char.IsHighSurrogate(content[position]) ? 2 : 1;
        if (input.Pressed.Remove(Key.Home))
            CaretPosition = 0;
        if (input.Pressed.Remove(Key.End))
            CaretPosition = content.Length;
        if (input.Pressed.Remove(Key.Escape))
        {
            Content = before;
            Deactivate();
        }
        else if (input.Pressed.Remove(Key.Enter))
        {
            if (multiline)
                Type('\n');
            else
                Deactivate();
        }
    }

    /// <summary>Also true now and then while the key is held.</summary>
    bool WasPressed(InputState input, Key key)
    {
        if (input.Pressed.Remove(key))
        {
            repeating = (key, Clock.RealNow + FirstRepeat);
            return true;
        }
        if (repeating.Key != key || !input.Down.Contains(key) || Clock.RealNow < repeating.Next)
            return false;
        repeating.Next = Clock.RealNow + NextRepeat;
        return true;
    }

    void Type(char typed)
    {
        if (char.IsControl(typed) && !(typed == '\n' && multiline) || characterLimit > 0 && content.Length >= characterLimit)
            return;
        if (Filter is not null)
            typed = Filter(content, position, typed);
        if (typed == '\0')
            return;
        int next = position + 1;
        Content = content.Insert(position, typed.ToString());
        CaretPosition = next;
    }

    void Erase(int from, int to)
    {
        string rest = content.Remove(from, to - from);
        position = from;
        Content = rest;
        CaretPosition = from;
    }

    void Set(string wanted, bool tell)
    {
        if (characterLimit > 0 && wanted.Length > characterLimit)
            wanted = wanted[..(char.IsHighSurrogate(wanted[characterLimit - 1]) ? characterLimit - 1 : characterLimit)];
        if (wanted == content)
            return;
        content = wanted;
        position = Math.Min(position, content.Length);
        ShowContent();
        if (tell)
            changed.Invoke(content);
    }

    void ShowContent()
    {
        if (!display.Exists())
            return;
        display.RichText = false;
        if (placeholder.Exists())
            placeholder.Enabled = content.Length == 0 && !IsFocused;
        if (!multiline)
            ChooseFirstShown();
        display.Content = firstShown == 0 ? content : content[firstShown..];
        if (IsFocused)
            PlaceCaret();
    }

    /// <summary>Leaves out the beginning of a text that is too long, so that the caret stays in sight.</summary>
    void ChooseFirstShown()
    {
        display.Wrap = false;
        firstShown = Math.Min(firstShown, position);
        float room = display.RectTransform.Size.X;
        while (firstShown < position && display.Measure(content[firstShown..position]).X > room)
            firstShown++;
        while (firstShown > 0 && display.Measure(content[(firstShown - 1)..]).X <= room)
            firstShown--;
    }

    void PlaceCaret()
    {
        if (!caret.Exists())
        {
            caret = new SceneObject("Caret", display.Transform, true).AddComponent<Image>();
            caret.HitTarget = false;
        }
        Vector2 at = display.Layout.PlaceOf(position - firstShown);
        float height = display.FontSize;
        RectTransform rect = caret.RectTransform;
        rect.AnchorMin = rect.AnchorMax = display.RectTransform.Pivot;
        rect.Pivot = new Vector2(0.5f, 0.2f);
        rect.SizeDelta = new Vector2(CaretWidth, height);
        rect.AnchoredPosition = at;
        caret.Color = display.Color;
    }
}
