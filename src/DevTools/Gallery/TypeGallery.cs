/*
 * Builds a blueprint with a camera and a canvas and fills the page with rows of sample texts to be
 * judged by eye. Build sets the layout from top to bottom, with Box and Add creating each element
 * at a position and size given relative to its parent. Plain and Gold return a new style at each
 * call, so a change to one text's style, as for the counter, touches no other. Three nested
 * components animate their own object once the gallery runs: Counter and Pulse in each frame,
 * Typist once through a routine.
 */
namespace Pelmora.DevTools;

using System.Collections;
using System.Numerics;
using Pelmora.Engine;

/// <summary>Texts in every state that they have to look good in: counting, fading, turned, pulsing, too long, being typed.</summary>
static class TypeGallery
{
    public static SceneObject Build()
    {
        SceneObject root = SceneObject.Blueprint("type gallery");
        Camera camera = new SceneObject("camera", root.Transform).AddComponent<Camera>();
        camera.Transform.LocalPosition = new Vector3(0, 0, -100);
        camera.Background = Color.Hex("#0e5fb0");
        Canvas canvas = new SceneObject("canvas", root.Transform, true).AddComponent<Canvas>();
        canvas.camera = camera;
        canvas.SceneObject.AddComponent<HitTester>();
        canvas.SceneObject.AddComponent<CanvasScaler>().matchMode = CanvasMatchMode.Expand;
        Transform page = canvas.Transform;

        Add(page, "JACKPOT", -300, 270, 560, 90, 72, Gold(72));
        Text counter = Add(page, "0", 300, 270, 560, 90, 64, Gold(64));
        // Matters here because the Counter rewrites the number in every frame, and digits of
        // unequal width would make it tremble.
        counter.Style.evenDigits = true;
        counter.SceneObject.AddComponent<Counter>();

        // All four start at size 36 in the same 250 by 46 area, so the fitting has to cope with
        // short, long and single-letter content. Only the third, the longest, may also wrap.
        string[] fits = ["Spin", "Collect all", "Collect everything that you have won", "W"];
        for (int i = 0; i < fits.Length; i++)
        {
            Image box = Box(page, i * 300 - 450, 170, 280, 60);
            Text fitted = Add(box.Transform, fits[i], 0, 0, 250, 46, 36, Plain());
            (fitted.Fit, fitted.Wrap) = (true, i == 2);
        }
        const string story = "Deep below the reef an old turtle keeps the pearls of a hundred storms, and she counts them every night by the light of the moon.";
        // Truncate stands twice on purpose: the second box shows page 0 of the story and the third
        // page 1, while the first ends in an ellipsis. The fourth place of the row is left to the
        // text field.
        TextOverflow[] ways = [TextOverflow.Ellipsis, TextOverflow.Truncate, TextOverflow.Truncate];
        for (int i = 0; i < ways.Length; i++)
        {
            Image box = Box(page, i * 300 - 450, 70, 280, 90);
            Text told = Add(box.Transform, story, 0, 0, 250, 70, 20, Plain());
            (told.Overflow, told.Page, told.Align) = (ways[i], i == 2 ? 1 : 0, TextAlign.UpperLeft);
        }
        Image name = Box(page, 450, 70, 280, 60);
        TextField field = name.SceneObject.AddComponent<TextField>();
        field.targetGraphic = name;
        field.display = Add(name.Transform, "", 0, 0, 240, 40, 26, Plain());
        field.display.Align = TextAlign.MiddleLeft;
        // Typist looks for the TextField on its own object, so both must sit on this box.
        name.SceneObject.AddComponent<Typist>();

        for (int i = 0; i < 5; i++)
        {
            Text fading = Add(page, "Fading", i * 220 - 440, -30, 200, 60, 40, Gold(40));
            // Opacity falls from 1 to 0.2 in steps of 0.2, which shows whether fill, outline and
            // shadow fade together.
            fading.Color = Color.White.WithAlpha(1 - i * 0.2f);
        }
        for (int i = 0; i < 4; i++)
        {
            Text turned = Add(page, $"{i * 15} degrees", i * 180 - 500, -120, 200, 60, 26, Gold(26));
            turned.Transform.LocalEuler = new Vector3(0, 0, i * 15);
        }
        Add(page, "Pulse", 240, -120, 200, 60, 44, Gold(44)).SceneObject.AddComponent<Pulse>();
        Add(page, "Emoji \ud83d\udc1f \u2665 \u00e9\u00df\u00fc \u65e5\u672c", 480, -120, 260, 60, 26, Plain());
        float[] sizes = [9, 11, 13, 15, 18, 22, 28, 34];
        float x = -600;
        foreach (float size in sizes)
        {
            Text sample = Add(page, $"Bet 1,250 ({size})", x, -220, size * 9, size * 2, size, Plain());
            // Moves the pivot to the left edge, so that x means where the sample begins and not
            // its middle; the running x below relies on that.
            sample.RectTransform.Pivot = new Vector2(0, 0.5f);
            sample.Align = TextAlign.MiddleLeft;
            // The step follows the font size: the sample of size 9 begins at -600 and the next one
            // 9 * 7.4 + 14 = 80.6 further, at -519.4.
            x += size * 7.4f + 14;
        }
        Text spaced = Add(page, "LETTERS WITH SPACE\nand two lines", 0, -300, 700, 90, 30, Plain());
        spaced.Style.letterSpacing = 0.12f;
        spaced.LineSpacing = 1.2f;
        return root;
    }

    static Image Box(Transform parent, float x, float y, float width, float height)
    {
        Image box = new SceneObject("box", parent, true).AddComponent<Image>();
        (box.Sprite, box.Type) = (GalleryArt.Slot, ImageType.Sliced);
        (box.RectTransform.AnchoredPosition, box.RectTransform.SizeDelta) = (new Vector2(x, y), new Vector2(width, height));
        return box;
    }

    /// <summary>
    /// Texts are no hit targets, so a press on the words goes to what lies behind them, such as the
    /// box of the text field.
    /// </summary>
    static Text Add(Transform parent, string words, float x, float y, float width, float height, float size, TextStyle style)
    {
        Text text = new SceneObject("text", parent, true).AddComponent<Text>();
        (text.Content, text.FontSize, text.Style, text.HitTarget) = (words, size, style, false);
        (text.RectTransform.AnchoredPosition, text.RectTransform.SizeDelta) = (new Vector2(x, y), new Vector2(width, height));
        return text;
    }

    static TextStyle Plain() => new();

    /// <summary>
    /// Widths are shares of the font size, so the look holds at every size: 72 gives an outline of
    /// 6.48 and a blur of 7.2.
    /// </summary>
    static TextStyle Gold(float size) => new()
    {
        top = Color.Hex("#fffbe0"),
        bottom = Color.Hex("#ffb21e"),
        outline = Color.Hex("#7a1330"),
        outlineWidth = size * 0.09f,
        shadow = Color.Hex("#20001880"),
        shadowOffset = new Vector2(0, -size * 0.07f),
        shadowBlur = size * 0.1f,
    };

    sealed class Counter : Component
    {
        /// <summary>
        /// The cast drops the fraction, and the invariant culture groups by commas on every device:
        /// two seconds on the clock read 15,308,642.
        /// </summary>
        protected override void Update() => GetComponent<Text>()!.Content = ((long)(Clock.Now * 7_654_321)).ToString("N0", global::System.Globalization.CultureInfo.InvariantCulture);
    }

    sealed class Pulse : Component
    {
        /// <summary>
        /// Swings between 0.8 and 1.2 of the size, once in 2π / 5, about 1.26 seconds.
        /// </summary>
        protected override void Update() => Transform.LocalScale = new Vector3(1 + 0.2f * MathF.Sin(Clock.Now * 5));
    }

    sealed class Typist : Component
    {
        protected override void Start() => StartRoutine(Type());

        IEnumerator Type()
        {
            TextField field = GetComponent<TextField>()!;
            field.Activate();
            foreach (char letter in "Coralie of the Deep Sea")
            {
                field.Content += letter;
                // The letters come through Content and not from a keyboard, so the caret is put
                // behind each one by hand. The 23 characters take about 1.15 seconds.
                field.CaretPosition = field.Content.Length;
                yield return Wait.Seconds(0.05f);
            }
        }
    }
}
