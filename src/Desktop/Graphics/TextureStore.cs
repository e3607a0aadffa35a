/*
 * Gives each engine texture a copy on the graphics side and decides how long that copy lives. Find
 * and FindFramebuffer make copies on demand, and Find uploads again when the texture's version has
 * moved on. Tidy counts the frames, frees copies whose texture is gone and lets others rest, which
 * frees their memory but keeps their entry, so that a later Find can fill them again. A copy is
 * reachable both from its texture and from the list that Tidy walks. The methods call the graphics
 * driver, so they belong on the thread that has its context.
 */
namespace Pelmora.Desktop;

using Pelmora.Engine;
using Raylib_cs;
using TextureWrap = Pelmora.Engine.TextureWrap;

/// <summary>Keeps the graphics side's copies of textures up to date, and frees them when their texture is gone.</summary>
sealed unsafe class TextureStore : IDisposable
{
    const int Minify = 0x2801, Magnify = 0x2800, Linear = 0x2601, LinearMipmaps = 0x2701;
    const int WrapX = 0x2802, WrapY = 0x2803, Repeat = 0x2901, Clamp = 0x812F;
    /// <summary>
    /// With 640 copies, a full round of checks takes ten frames.
    /// </summary>
    const int ChecksPerFrame = 64;

    /// <summary>A picture of a bundle that rests may still be in use, such as a machine's poster on the way to it.</summary>
    const int FramesUntilRest = 3;

    /// <summary>Beyond this, pictures that haven't been drawn for a while rest, whatever they belong to: the longest unseen first.</summary>
    const long UsualBytes = 112 << 20;
    const double SecondsUntilRest = 10;

    sealed class Copy(Texture owner)
    {
        /// <summary>
        /// Weak, since the list would otherwise keep each texture alive and Tidy could never find
        /// it gone.
        /// </summary>
        public readonly WeakReference<Texture> Owner = new(owner);
        public uint Id;
        public uint Framebuffer;
        public uint Stencil;
        /// <summary>
        /// Minus one stands for nothing uploaded yet, as Id 0 stands for no texture.
        /// </summary>
        public int Version = -1;
        /// <summary>
        /// A new texture on the graphics side repeats, so Find has to set the wrap only when
        /// another is wanted.
        /// </summary>
        public TextureWrap Wrap = TextureWrap.Repeat;
        public int LastUse;
        public double LastTime;
        public long Bytes;
        public bool Rests;
    }

    readonly List<Copy> copies = [];
    /// <summary>
    /// A single white pixel stands in where no texture is given, a single zero pixel where one is
    /// destroyed or has no copy yet, so Find returns a usable id in each case.
    /// </summary>
    readonly uint white;
    readonly uint nothing;
    /// <summary>
    /// The sum of Bytes over the copies, raised in TakeOver and lowered in Free. Mipmap levels and
    /// the pictures made in FindFramebuffer aren't counted.
    /// </summary>
    long held;
    int next;
    int frame;

    /// <summary>Bundles whose pictures aren't needed for a while. Their copies are made again when one of them is drawn.</summary>
    public static IReadOnlyCollection<string> Resting { get; set; } = [];

    public TextureStore()
    {
        uint pixel = 0xffffffff;
        white = Rlgl.LoadTexture(&pixel, 1, 1, PixelFormat.UncompressedR8G8B8A8, 1);
        pixel = 0;
        nothing = Rlgl.LoadTexture(&pixel, 1, 1, PixelFormat.UncompressedR8G8B8A8, 1);
    }

    /// <summary>The texture as it is now, ready to draw with.</summary>
    public uint Find(Texture? texture, bool repeats)
    {
        if (texture is null)
            return white;
        if (texture.IsDestroyed)
            return nothing;
        Copy copy = CopyOf(texture);
        copy.LastUse = frame;
        copy.LastTime = Clock.RealNow;
        if (copy.Rests)
            Wake(texture.Address.Bundle);
        if (copy.Version != texture.Version && texture.IsPacked)
            WaitingPictures.Hurry(texture.Address.Bundle);
        // While the pixels aren't available, an older copy goes on being drawn; without one, the
        // empty pixel below is returned.
        if (copy.Version != texture.Version && texture.PeekPixels() is { IsEmpty: false } pixels)
            TakeOver(texture, copy, pixels);
        if (copy.Id == 0)
            return nothing;
        TextureWrap wrap = repeats ? TextureWrap.Repeat : texture.Wrap;
        if (copy.Wrap != wrap)
        {
            copy.Wrap = wrap;
            Rlgl.TextureParameters(copy.Id, WrapX, wrap == TextureWrap.Repeat ? Repeat : Clamp);
            Rlgl.TextureParameters(copy.Id, WrapY, wrap == TextureWrap.Repeat ? Repeat : Clamp);
        }
        return copy.Id;
    }

    public uint FindFramebuffer(RenderTexture target)
    {
        Copy copy = CopyOf(target);
        if (copy.Framebuffer != 0)
            return copy.Framebuffer;
        copy.Id = Rlgl.LoadTexture(null, target.Width, target.Height, PixelFormat.UncompressedR8G8B8A8, 1);
        SetFilter(copy.Id, false);
        copy.Framebuffer = Rlgl.LoadFramebuffer();
        Rlgl.FramebufferAttach(copy.Framebuffer, copy.Id, FramebufferAttachType.ColorChannel0, FramebufferAttachTextureType.Texture2D, 0);
        // The stencil is attached to whichever framebuffer is bound. The new one stays bound on
        // return, but a known one isn't bound at all, so the caller has to bind the result itself.
        Rlgl.EnableFramebuffer(copy.Framebuffer);
        copy.Stencil = Gl.AttachStencil(target.Width, target.Height);
        return copy.Framebuffer;
    }

    /// <summary>Frees what belongs to textures that are gone, a few at a time.</summary>
    public void Tidy()
    {
        WaitingPictures.Trim();
        frame++;
        // The number of rounds is fixed beforehand and each removes at most one copy, so the list
        // can't run empty inside the loop.
        for (int i = Math.Min(ChecksPerFrame, copies.Count); i > 0; i--)
        {
            next = next + 1 < copies.Count ? next + 1 : 0;
            Copy copy = copies[next];
            if (copy.Owner.TryGetTarget(out Texture? owner) && !owner.IsDestroyed)
            {
                // A copy last used in frame 10 can rest from frame 14 on, not in 13.
                if (copy.Id != 0 && owner.CanComeBack && frame - copy.LastUse > FramesUntilRest && Resting.Contains(owner.Address.Bundle))
                    Rest(copy);
                continue;
            }
            Free(copy);
            // The last copy fills the gap, which spares shifting the list; it gets its own check
            // in a later round.
            copies[next] = copies[^1];
            copies.RemoveAt(copies.Count - 1);
            if (owner is not null)
                owner.GraphicsCopy = null;
        }
        // One copy at most rests per call, so memory sinks gradually. The limit equals seven
        // pictures of 2048 by 2048 at four bytes a pixel.
        if (held > UsualBytes)
            RestOldest();
    }

    public void Dispose()
    {
        foreach (Copy copy in copies)
        {
            Free(copy);
            // A texture may outlive the store; with the link cut, it can't offer freed ids to
            // another one.
            if (copy.Owner.TryGetTarget(out Texture? owner))
                owner.GraphicsCopy = null;
        }
        copies.Clear();
        Rlgl.UnloadTexture(white);
        Rlgl.UnloadTexture(nothing);
    }

    Copy CopyOf(Texture texture)
    {
        if (texture.GraphicsCopy is Copy known)
            return known;
        Copy copy = new(texture);
        texture.GraphicsCopy = copy;
        copies.Add(copy);
        return copy;
    }

    void RestOldest()
    {
        Copy? oldest = null;
        foreach (Copy copy in copies)
            if (copy.Bytes > 0 && (oldest is null || copy.LastTime < oldest.LastTime) && copy.Owner.TryGetTarget(out Texture? owner) && owner.CanComeBack)
                oldest = copy;
        // If even the longest unseen was drawn within the last ten seconds, nothing rests and the
        // total stays above the limit.
        if (oldest is not null && Clock.RealNow - oldest.LastTime > SecondsUntilRest)
            Rest(oldest);
    }

    void Rest(Copy copy)
    {
        Free(copy);
        // Id 0 makes TakeOver create a texture anew, and version -1 makes Find see the pixels as
        // changed. The wrap returns to what a new texture has.
        copy.Id = 0;
        copy.Version = -1;
        copy.Wrap = TextureWrap.Repeat;
        copy.Rests = true;
    }

    /// <summary>Whoever draws one picture of a bundle will soon want the others, so all are unpacked side by side.</summary>
    void Wake(string bundle)
    {
        foreach (Copy copy in copies)
            if (copy.Rests && copy.Owner.TryGetTarget(out Texture? owner) && owner.Address.Bundle == bundle)
            {
                // The copy that Find is asking for is among these. Clearing the flag keeps the
                // next Find from waking the bundle again.
                copy.Rests = false;
                owner.UnpackAhead(hurries: true);
            }
    }

    void TakeOver(Texture texture, Copy copy, ReadOnlySpan<byte> pixels)
    {
        // The first upload takes the whole picture, whatever area is marked as changed.
        if (copy.Id == 0)
        {
            fixed (byte* data = pixels)
                copy.Id = Rlgl.LoadTexture(data, texture.Width, texture.Height, PixelFormat.UncompressedR8G8B8A8, 1);
            SetFilter(copy.Id, texture.Mipmaps);
            held += copy.Bytes = texture.Width * texture.Height * 4;
        }
        else
        {
            Engine.Rect area = texture.ChangedArea;
            // Edges are rounded outwards and kept inside the picture: 10.4 to 20.2 becomes x 10
            // and width 11. Using x as the lower bound for the right edge keeps the width from
            // going negative.
            int x = Math.Clamp((int)area.XMin, 0, texture.Width), y = Math.Clamp((int)area.YMin, 0, texture.Height);
            int width = Math.Clamp((int)MathF.Ceiling(area.XMax), x, texture.Width) - x;
            int height = Math.Clamp((int)MathF.Ceiling(area.YMax), y, texture.Height) - y;
            if (width > 0 && height > 0)
                fixed (byte* data = pixels)
                {
                    Gl.SetRowLength(texture.Width);
                    // The pointer skips to the area's first pixel: at width 100, x 5 and y 2 it is
                    // 820 bytes in. The row length makes the driver step over the rest of each
                    // row, and is reset because it would apply to later uploads too.
                    Rlgl.UpdateTexture(copy.Id, x, y, width, height, PixelFormat.UncompressedR8G8B8A8, data + (y * texture.Width + x) * 4);
                    Gl.SetRowLength(0);
                }
        }
        if (texture.Mipmaps)
        {
            int levels;
            Rlgl.GenTextureMipmaps(copy.Id, texture.Width, texture.Height, PixelFormat.UncompressedR8G8B8A8, &levels);
            // Set again because rlgl chooses a filter of its own when it makes the levels.
            SetFilter(copy.Id, true);
        }
        copy.Version = texture.Version;
        texture.TakenOver();
    }

    static void SetFilter(uint id, bool mipmaps)
    {
        Rlgl.TextureParameters(id, Magnify, Linear);
        Rlgl.TextureParameters(id, Minify, mipmaps ? LinearMipmaps : Linear);
    }

    void Free(Copy copy)
    {
        // Zeroing Bytes keeps a second call from subtracting them twice. The ids aren't cleared
        // here: Rest resets Id itself, and the other callers drop the copy.
        held -= copy.Bytes;
        copy.Bytes = 0;
        if (copy.Framebuffer != 0)
            Rlgl.UnloadFramebuffer(copy.Framebuffer);
        if (copy.Stencil != 0)
            Gl.DeleteStencil(copy.Stencil);
        if (copy.Id != 0)
            Rlgl.UnloadTexture(copy.Id);
    }
}
