namespace Pelmora.DevTools;

using System.Numerics;
using Pelmora.Content;
using Pelmora.Engine;
using SkiaSharp;

/// <summary>The flat, dark look of developers' tools, which nobody can take for the game below them.</summary>
static class ToolParts
{
    public const float Line = 40, Gap = 8;

    public static readonly Color Ground = Color.Hex("0b1522"), Well = Color.Hex("060c15"), Face = Color.Hex("263a54"), Lit = Color.Hex("1f8fd0");
    public static readonly Color Go = Color.Hex("238a4c"), Faint = Color.Hex("8fa9c4");

    extension(Component parent)
    {
        /// <summary>A rounded patch of one colour, which keeps touches from what lies below.</summary>
        public Image Patch(Color color, string name = "patch") =>
            parent.Picture(Rounded(), Placing.FreeName(parent, name)).Tinted(color).With(patch => patch.HitTarget = true);

        /// <summary>Words that fill their parent, shown as they are.</summary>
        public Text Caption(string words, float size = 17, TextAlign align = TextAlign.MiddleCenter, float margin = 4)
        {
            Text text = parent.Words(words, 0, 0, size).Filling(margin, 0, margin, 0);
            text.Align = align;
            text.RichText = false;
            text.MinSize = 8;
            return text;
        }

        public Button FlatButton(string words, float width, Color? color = null)
        {
            Button button = parent.Patch(color ?? Face, words == "" ? "button" : words).Sized(width, Line).Pressable();
            button.Caption(words);
            return button;
        }

        /// <summary>The light of something that is chosen, below its words.</summary>
        public Image Highlight() => parent.Patch(Lit, "on").Filling().With(light =>
        {
            light.HitTarget = false;
            light.Transform.SetAsFirstSibling();
        });

        public Toggle FlatToggle(string words, float width, bool isOn)
        {
            Toggle toggle = parent.Patch(Face, "toggle").Sized(width, Line).Add<Toggle>();
            toggle.targetGraphic = toggle.GetComponent<Image>();
            toggle.checkmark = toggle.Highlight();
            toggle.IsOn = isOn;
            toggle.Caption(words, align: TextAlign.MiddleLeft, margin: 12);
            return toggle;
        }

        public TextField FlatField(string hint, float width)
        {
            TextField field = parent.Patch(Well, "field").Sized(width, Line).Add<TextField>();
            field.transition = ControlTransition.None;
            field.placeholder = field.Caption(hint, align: TextAlign.MiddleLeft, margin: 12).Tinted(Faint);
            field.display = field.Caption("", align: TextAlign.MiddleLeft, margin: 12).With(text => text.Fit = false);
            return field;
        }

        /// <summary>Scrolls what is put into its content, which is as wide as itself.</summary>
        public ScrollView Page()
        {
            ScrollView page = parent.Scroll(0, 0).Filling();
            page.movement = ScrollMovement.Clamped;
            page.content.GetComponent<ContentFitter>()!.horizontal = default;
            page.content.AnchorMin = new Vector2(0, 1);
            page.content.AnchorMax = Vector2.One;
            page.content.SizeDelta = Vector2.Zero;
            VerticalLayout column = page.content.GetComponent<VerticalLayout>()!;
            column.controlWidth = column.expandWidth = true;
            column.spacing = Gap;
            return page;
        }

        /// <summary>Where the templates of a panel wait unseen.</summary>
        public RectTransform Templates() => parent.Box("templates").Hidden();
    }

    /// <summary>Comes after all other placing: what is changed here holds only in an upright window.</summary>
    public static T WhenUpright<T>(this T part, Action<T> change) where T : Component
    {
        UprightForm forms = part.Add<UprightForm>();
        forms.flat = UprightForm.Form.Of(part.RectTransform);
        change(part);
        forms.upright = UprightForm.Form.Of(part.RectTransform);
        forms.Show(forms.flat);
        return part;
    }

    public static Button Pressable(this Image face) => face.Add<Button>().With(button => button.targetGraphic = face);

    /// <summary>A text of any length.</summary>
    public static Text LongText(this ScrollView page, float size)
    {
        page.content.GetComponent<VerticalLayout>()!.controlHeight = true;
        return page.content.Caption("", size, TextAlign.UpperLeft).With(text => text.Fit = false);
    }

    public static Text Words(this Control control) => control.GetComponentInChildren<Text>(true)!;

    static Sprite Rounded() => Art.Draw(new Picture("tool-patch", 20, 20, canvas =>
    {
        using SKPaint paint = new() { Color = SKColors.White, IsAntialias = true };
        canvas.DrawRoundRect(0, 0, 20, 20, 7, 7, paint);
    })
    { Border = new Vector4(8) });
}
