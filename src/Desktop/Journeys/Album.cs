/*
 * Collects the pictures of one journey: Add writes each as a numbered JPEG and keeps a small copy,
 * and Save lays the small copies out on PNG contact sheets. The constructor clears what an earlier
 * run under the same name left behind. Save has to come before Dispose, which frees the small
 * copies.
 */
namespace Pelmora.Desktop;

using System.Text.RegularExpressions;
using Pelmora.Engine;
using SkiaSharp;

/// <summary>The pictures of one journey in <c>out/tour</c>: each in full size in a folder, and all on labelled contact sheets beside it.</summary>
sealed partial class Album : IDisposable
{
    /// <summary>
    /// A picture scaled to LongestSide and its label must fit on an empty sheet, here at most 640
    /// wide and 666 high, or Arrange would return no place and Save could not move on.
    /// </summary>
    const int SheetWidth = 1920, SheetHeight = 1400, LongestSide = 640, LabelHeight = 26, Quality = 90;

    static readonly string root = Path.Combine("out", "tour");

    readonly string name;
    readonly List<(string Label, SKBitmap Small)> pictures = [];

    public Album(string name)
    {
        this.name = Plain(name);
        if (!Directory.Exists(Folder))
            return;
        Directory.Delete(Folder, true);
        // Sheets are numbered without gaps, so the first missing number ends the search.
        for (int number = 1; File.Exists(SheetPath(number)); number++)
            File.Delete(SheetPath(number));
    }

    public string Folder => Path.Combine(root, name);

    public void Add(string label, Texture picture)
    {
        byte[] file = PictureFile.Jpeg(picture, Quality);
        string number = $"{pictures.Count + 1:00}";
        Directory.CreateDirectory(Folder);
        File.WriteAllBytes(Path.Combine(Folder, $"{number}-{Plain(label)}.jpg"), file);
        using SKBitmap whole = SKBitmap.Decode(file);
        // The longer side becomes 640 and the other follows: 1280 x 720 gives 640 x 360, and
        // smaller pictures are enlarged.
        int longest = Math.Max(whole.Width, whole.Height);
        SKSizeI size = new(whole.Width * LongestSide / longest, whole.Height * LongestSide / longest);
        pictures.Add(($"{number}  {label}", whole.Resize(size, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear))));
    }

    /// <returns>The files of the sheets.</returns>
    public List<string> Save()
    {
        List<string> files = [];
        // Arrange decides how many pictures a sheet takes; nine of 640 x 360 fit, in three rows of
        // 386.
        for (int first = 0; first < pictures.Count;)
        {
            List<SKRectI> places = Arrange(first);
            files.Add(SheetPath(files.Count + 1));
            SaveSheet(files[^1], first, places);
            first += places.Count;
        }
        return files;
    }

    public void Dispose() => pictures.ForEach(picture => picture.Small.Dispose());

    static string Plain(string words) => NoLetters().Replace(words.ToLowerInvariant(), "-").Trim('-');

    [GeneratedRegex("[^a-z0-9]+")]
    private static partial Regex NoLetters();

    string SheetPath(int number) => Path.Combine(root, $"{name}-{number}.png");

    /// <summary>Row by row, as many as fit on a sheet; each place includes the label.</summary>
    List<SKRectI> Arrange(int first)
    {
        List<SKRectI> places = [];
        SKPointI next = default;
        foreach ((_, SKBitmap small) in pictures.Skip(first))
        {
            // A new row starts below the lowest place so far, so a tall picture never overlaps the
            // next row.
            if (next.X + small.Width > SheetWidth)
                next = new SKPointI(0, places.Max(place => place.Bottom));
            SKRectI room = SKRectI.Create(next, new SKSizeI(small.Width, small.Height + LabelHeight));
            if (room.Bottom > SheetHeight)
                break;
            places.Add(room);
            next.X = room.Right;
        }
        return places;
    }

    void SaveSheet(string file, int first, List<SKRectI> places)
    {
        using SKBitmap sheet = new(places.Max(place => place.Right), places.Max(place => place.Bottom));
        using SKCanvas canvas = new(sheet);
        using SKData type = SKData.CreateCopy(Content.Fonts.TextFile);
        using SKTypeface face = SKTypeface.FromData(type);
        using SKFont font = new(face, 17);
        using SKPaint ink = new() { Color = SKColors.White, IsAntialias = true };
        canvas.Clear(SKColors.Black);
        foreach ((int i, SKRectI place) in places.Index())
        {
            (string label, SKBitmap small) = pictures[first + i];
            using SKImage image = SKImage.FromBitmap(small);
            canvas.DrawImage(image, place.Left, place.Top + LabelHeight, SKSamplingOptions.Default);
            // The width must be measured unscaled, so the squeeze for the last label is undone
            // first. A label 785 wide in a place of 640 gets 628 / 785 = 0.8.
            font.ScaleX = 1;
            font.ScaleX = Math.Min(1, (place.Width - 12) / font.MeasureText(label));
            canvas.DrawText(label, place.Left + 6, place.Top + LabelHeight - 7, SKTextAlign.Left, font, ink);
        }
        using SKData data = sheet.Encode(SKEncodedImageFormat.Png, 100);
        File.WriteAllBytes(file, data.ToArray());
    }
}
