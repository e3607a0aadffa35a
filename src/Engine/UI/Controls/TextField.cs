/*
 * Edits a string by keyboard and shows it through a Text, with Images as caret and selection.
 * Activate takes the focus, TakeKeys turns a frame's input into edits, and Deactivate gives the
 * focus back and invokes ended. Type and Erase go through Content to Set, which trims, stores and
 * redraws before it invokes changed. The caret and firstShown are indices into content, while
 * display holds only the part from firstShown on, so places in its layout have to be shifted by
 * that much.
 */
namespace Pelmora.Engine;

using System.Numerics;

/// <summary>A line of text that the player types.</summary>
public sealed class TextField : Control, IPointerClick, ISubmit
{
    const float CaretWidth = 2;
    const float BlinkSeconds = 0.5f;
    const double FirstRepeat = 0.4;
    const double NextRepeat = 0.04;

    /// <summary>How far caret and selection reach below the line that the letters stand on, as a share of the letters' size.</summary>
    const float Below = 0.2f;
    const float SelectionAlpha = 0.3f;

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
    Image? selection;
    bool isAllSelected;
    /// <summary>
    /// The content at the time of Activate, which Escape brings back.
    /// </summary>
    string before = "";
    int position;
    int firstShown;
    /// <summary>
    /// Set anew by each assignment to CaretPosition, so that the caret is visible right after it
    /// moves.
    /// </summary>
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
            // Clamping lets callers pass one step too far at either end. A place between the two
            // halves of a surrogate pair moves back before the pair.
            position = Math.Clamp(value, 0, content.Length);
            if (position > 0 && position < content.Length && char.IsLowSurrogate(content[position]))
                position--;
            isAllSelected = false;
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

    /// <summary>Marks the whole text, so that the next letter takes its place.</summary>
    public void SelectAll()
    {
        if (!IsFocused)
            return;
        // The caret comes first, because its setter clears isAllSelected; the flag then needs a
        // second ShowContent.
        CaretPosition = content.Length;
        isAllSelected = content.Length > 0;
        ShowContent();
    }

    /// <summary>Gives the keyboard back and keeps what was typed.</summary>
    public void Deactivate()
    {
        if (!IsFocused)
            return;
        // Cleared before the calls below, so that a Deactivate reached from within them returns at
        // once and ended isn't invoked twice.
        IsFocused = false;
        isAllSelected = false;
        if (SceneObject.World is { } world)
            PointerSystem.Of(world).Unfocus(this);
        firstShown = 0;
        ShowContent();
        ended.Invoke(content);
    }

    public void OnPointerClick(PointerEvent e)
    {
        // The click that brings the focus leaves the caret at the end, where Activate put it; only
        // later clicks place it.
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
        // A field that is disabled while focused gives up the keyboard and still invokes ended.
        Deactivate();
        base.OnDisable();
    }

    protected internal override void LateUpdate()
    {
        // Shown in the first half of each second since caretSince: at 0.3 s yes, at 0.7 s no.
        if (caret.Exists())
            caret.Enabled = IsFocused && (Clock.RealNow - caretSince) % (BlinkSeconds * 2) < BlinkSeconds;
    }

    /// <summary>Takes what was typed in this frame. Keys that mean something here are used up, so that nobody else acts on them.</summary>
    internal void TakeKeys(InputState input)
    {
        foreach (char typed in input.Typed)
            Type(typed);
        if (input.Down.Contains(Key.LeftControl) && input.Pressed.Remove(Key.A))
            SelectAll();
        // WasPressed uses the key up, so the single-character cases below don't erase again in the
        // same frame.
        if (isAllSelected && (WasPressed(input, Key.Backspace) || WasPressed(input, Key.Delete)))
            Erase(0, content.Length);
        if (WasPressed(input, Key.Backspace) && position > 0)
            Erase(position - (position > 1 && char.IsLowSurrogate(content[position - 1]) ? 2 : 1), position);
        if (WasPressed(input, Key.Delete) && position < content.Length)
            Erase(position, position + (char.IsHighSurrogate(content[position]) && position + 1 < content.Length ? 2 : 1));
        // One step back is enough even for a surrogate pair, since the setter moves on to the
        // pair's start.
        if (WasPressed(input, Key.Left))
            CaretPosition = isAllSelected ? 0 : position - 1;
        // A pair needs two steps here: after one, the setter would put the caret back where it
        // was.
        if (WasPressed(input, Key.Right))
            CaretPosition += position < content.Length && char.IsHighSurrogate(content[position]) ? 2 : 1;
        if (input.Pressed.Remove(Key.Home))
            CaretPosition = 0;
        if (input.Pressed.Remove(Key.End))
            CaretPosition = content.Length;
        if (input.Pressed.Remove(Key.Escape))
        {
            // Restoring goes through Set, so changed is invoked if the text differs, and then
            // ended with the restored text.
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
        // A new press counts at once and takes the only repeat slot, so just the key pressed last
        // repeats. Pressed at 10 s and held, it counts again from 10.4 s, then at least 0.04 s
        // apart.
        if (input.Pressed.Remove(key))
        {
            repeating = (key, Clock.RealNow + FirstRepeat);
            return true;
        }
        if (repeating.Key != key || !input.Down.Contains(key) || Clock.RealNow < repeating.Next)
            return false;
        // Counted from now and not from the time that was due, so a slow frame doesn't cause a
        // burst of repeats.
        repeating.Next = Clock.RealNow + NextRepeat;
        return true;
    }

    void Type(char typed)
    {
        // Works on what would remain without the selection, but changes nothing yet: a character
        // that is refused leaves the selected text in place.
        string kept = isAllSelected ? "" : content;
        int place = isAllSelected ? 0 : position;
        if (char.IsControl(typed) && !(typed == '\n' && multiline) || characterLimit > 0 && kept.Length >= characterLimit)
            return;
        if (Filter is not null)
            typed = Filter(kept, place, typed);
        if (typed == '\0')
            return;
        Content = kept.Insert(place, typed.ToString());
        // Set only keeps the caret within the text, so it is moved on here. This also ends the
        // selection when Set found no change, as with "a" typed over a selected "a".
        CaretPosition = place + 1;
    }

    void Erase(int from, int to)
    {
        string rest = content.Remove(from, to - from);
        // Moved before Set draws and invokes changed. Backspace at 3 in "abcd" leaves "abd", and
        // listeners already find the caret at 2, not behind the "d".
        position = from;
        Content = rest;
        CaretPosition = from;
    }

    void Set(string wanted, bool tell)
    {
        // Never cuts through a surrogate pair: two letters and a pair, 4 chars, are cut to 2 under
        // a limit of 3.
        if (characterLimit > 0 && wanted.Length > characterLimit)
            wanted = wanted[..(char.IsHighSurrogate(wanted[characterLimit - 1]) ? characterLimit - 1 : characterLimit)];
        if (wanted == content)
            return;
        content = wanted;
        isAllSelected = false;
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
        // Has to come before the marks are placed, since they read the layout of what display
        // shows.
        display.Content = firstShown == 0 ? content : content[firstShown..];
        if (IsFocused)
            PlaceCaret();
        if (isAllSelected)
            PlaceSelection();
        selection.OrNull()?.Enabled = isAllSelected;
    }

    /// <summary>Leaves out the beginning of a text that is too long, so that the caret stays in sight.</summary>
    void ChooseFirstShown()
    {
        display.Wrap = false;
        firstShown = Math.Min(firstShown, position);
        float room = display.RectTransform.Size.X;
        // Drops characters until the part up to the caret fits. With letters 10 wide, room for 50
        // and the caret at 8, firstShown becomes 3.
        while (firstShown < position && display.Measure(content[firstShown..position]).X > room)
            firstShown++;
        // Brings characters back while all the rest of the text fits, so that erasing at the end
        // doesn't leave free room beside a hidden beginning.
        while (firstShown > 0 && display.Measure(content[(firstShown - 1)..]).X <= room)
            firstShown--;
    }

    void PlaceCaret()
    {
        // Made when first needed, and again if it has been destroyed.
        caret = caret.OrNull() ?? AddMark("Caret");
        Vector2 at = display.Layout.PlaceOf(position - firstShown);
        Place(caret, at - new Vector2(CaretWidth / 2, 0), new Vector2(CaretWidth, display.FontSize));
        caret.Color = display.Color;
    }

    /// <summary>Several lines are marked over the whole width.</summary>
    void PlaceSelection()
    {
        selection = selection.OrNull() ?? AddMark("Selection");
        Vector2 start = display.Layout.PlaceOf(0);
        Vector2 end = display.Layout.PlaceOf(content.Length - firstShown);
        float width = start.Y == end.Y ? end.X - start.X : display.RectTransform.Size.X;
        Place(selection, new Vector2(start.X, end.Y), new Vector2(width, start.Y - end.Y + display.FontSize));
        selection.Color = display.Color.WithAlpha(SelectionAlpha);
    }

    Image AddMark(string name)
    {
        Image mark = new SceneObject(name, display.Transform, true).AddComponent<Image>();
        // Otherwise the mark, which lies on the text, could catch the clicks meant for the field.
        mark.HitTarget = false;
        return mark;
    }

    /// <param name="at">The left end on the line that the letters stand on.</param>
    void Place(Image mark, Vector2 at, Vector2 size)
    {
        RectTransform rect = mark.RectTransform;
        // Layout places are measured from the display's pivot, so anchoring there lets them serve
        // as anchored positions unchanged.
        rect.AnchorMin = rect.AnchorMax = display.RectTransform.Pivot;
        rect.Pivot = Vector2.Zero;
        rect.SizeDelta = size;
        rect.AnchoredPosition = at - new Vector2(0, Below * display.FontSize);
    }
}
