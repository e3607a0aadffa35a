/*
 * Draws textured quads through OpenGL, into the window or into a RenderTexture. A frame runs from
 * BeginFrame to EndFrame; in between, SetTarget chooses where to draw, SetView fits matrix and
 * viewport to that target, and Draw sends the quads, so SetTarget has to come before SetView.
 * Vertices are streamed into one shared buffer behind those of earlier draws, while the index
 * buffer is filled once in the constructor. Blending expects colours premultiplied by alpha, and
 * masks live in the stencil buffer.
 */
namespace Pelmora.Desktop;

using System.Numerics;
using Pelmora.Engine;
using Raylib_cs;
using Color = Pelmora.Engine.Color;
using Material = Pelmora.Engine.Material;

/// <summary>Draws quads in the window or into pictures.</summary>
sealed unsafe class WindowGraphics : IGraphics, IDisposable
{
    /// <summary>Indices have 16 bits, so this is as much as one buffer can hold.</summary>
    const int MostQuads = 16384;

    const int Float = 0x1406, Byte = 0x1401;
    const string MaskShader = "mask";

    readonly Dictionary<string, ShaderProgram> programs = [];
    readonly TextureStore textures;
    readonly ShaderProgram plain;
    readonly uint array;
    readonly uint buffer;
    readonly uint indices;
    Matrix4x4 worldToClip;
    int viewVersion;
    /// <summary>
    /// Quads placed in the buffer since it was last renewed; never more than MostQuads.
    /// </summary>
    int written;
    RenderTexture? target;
    bool isScreenCleared;

    public WindowGraphics()
    {
        Gl.Load();
        textures = new TextureStore();
        plain = ShaderProgram.Load("plain") ?? throw new InvalidOperationException("The graphics driver can't run shaders");
        array = Rlgl.LoadVertexArray();
        // The array stays bound while the buffers are made, so it remembers the attributes and the
        // index buffer, and Draw has to bind only the array.
        Rlgl.EnableVertexArray(array);
        buffer = Rlgl.LoadVertexBuffer(null, MostQuads * 4 * sizeof(Vertex), true);
        // The offsets repeat the layout of Vertex: three floats fill bytes 0 to 11, two more fill
        // 12 to 19, and the four bytes begin at 20.
        SetAttribute(0, 3, Float, false, 0);
        SetAttribute(1, 2, Float, false, 12);
        SetAttribute(2, 4, Byte, true, 20);
        ushort[] corners = new ushort[MostQuads * 6];
        // Two triangles share the diagonal of each quad: quad 2 gets 8, 9, 10 and 8, 10, 11. The
        // last quad ends at 16383 * 4 + 3 = 65535, the largest ushort.
        for (int quad = 0, i = 0; quad < MostQuads; quad++)
            foreach (int corner in (ReadOnlySpan<int>)[0, 1, 2, 0, 2, 3])
                corners[i++] = (ushort)(quad * 4 + corner);
        fixed (ushort* data = corners)
            indices = Rlgl.LoadVertexBufferElement(data, corners.Length * sizeof(ushort), false);
        Rlgl.DisableVertexArray();
    }

    /// <summary>Whether anything has been drawn on the screen in this frame.</summary>
    public bool HasPicture { get; private set; }

    /// <summary>To be called before the frame's drawing, and after whoever else drew in between.</summary>
    public void BeginFrame()
    {
        textures.Tidy();
        isScreenCleared = HasPicture = false;
        // What Raylib has queued must go out before the blend mode changes under it.
        Rlgl.DrawRenderBatchActive();
        Rlgl.SetBlendMode(BlendMode.AlphaPremultiply);
        // The flip for pictures in SetView reverses the winding, so culling could drop their
        // quads.
        Gl.Disable(Gl.CullFace);
    }

    public void EndFrame()
    {
        Rlgl.DisableVertexArray();
        Rlgl.DisableShader();
        Rlgl.DisableScissorTest();
        Rlgl.Viewport(0, 0, Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
    }

    public void SetTarget(RenderTexture? next)
    {
        target = next;
        if (next is null)
            Rlgl.DisableFramebuffer();
        else
            Rlgl.EnableFramebuffer(textures.FindFramebuffer(next));
    }

    public void SetView(Engine.Rect viewport, in Matrix4x4 next)
    {
        // Depth runs from -1 here. Pictures are stored top row first, so they are drawn upside down.
        Matrix4x4 fit = Matrix4x4.Identity;
        // Maps depth from 0..1 to -1..1: 0 becomes -1, 0.5 becomes 0, and 1 stays 1.
        fit.M33 = 2;
        fit.M43 = -1;
        int x = (int)viewport.XMin, y = (int)viewport.YMin, width = (int)viewport.Width, height = (int)viewport.Height;
        if (target is not null)
        {
            fit.M22 = -1;
            // The flip applies to the viewport too: in a picture 100 high, y 10 with height 30
            // becomes 60.
            y = target.Height - y - height;
        }
        else
        {
            // Has to come before the scissor is set below, because it switches the scissor test
            // off.
            ClearScreen();
        }
        worldToClip = next * fit;
        viewVersion++;
        Rlgl.Viewport(x, y, width, height);
        Rlgl.EnableScissorTest();
        Rlgl.Scissor(x, y, width, height);
    }

    public void Clear(Color color)
    {
        Gl.ClearColor(color.R * color.A, color.G * color.A, color.B * color.A, color.A);
        Gl.Clear(Gl.ColorBuffer);
    }

    public void ClearMasks() => Gl.Clear(Gl.StencilBuffer);

    public void Draw(ReadOnlySpan<Vertex> quads, in DrawState state)
    {
        ShaderProgram program = state.MaskMode == MaskMode.Write ? Find(MaskShader) : state.Material is { Shader: not "" } ? Find(state.Material.Shader) : plain;
        HasPicture |= target is null;
        Rlgl.ActiveTextureSlot(0);
        Rlgl.EnableTexture(textures.Find(state.Texture, state.Material?.Shader == "scroll"));
        program.Use(worldToClip, viewVersion);
        program.SetValues(state);
        SetMask(state);
        Rlgl.EnableVertexArray(array);
        for (int start = 0; start < quads.Length; start += MostQuads * 4)
            Draw(quads[start..Math.Min(quads.Length, start + MostQuads * 4)]);
        // SetMask does nothing for MaskMode.None, so the stencil test and the colour mask must be
        // put back here, or they would spoil the next unmasked draw.
        if (state.MaskMode != MaskMode.None)
            Gl.Disable(Gl.StencilTest);
        if (state.MaskMode == MaskMode.Write)
            Rlgl.ColorMask(true, true, true, true);
    }

    /// <summary>
    /// Counts y from the bottom edge and returns four bytes a pixel, top row first. Pictures are
    /// stored that way already, while the screen is read bottom row first and flipped. Afterwards
    /// the screen is the target, whatever it was before.
    /// </summary>
    public byte[] ReadPixels(RenderTexture? source, int x, int y, int width, int height)
    {
        byte[] pixels = new byte[width * height * 4];
        SetTarget(source);
        Gl.ReadPixels(x, source is null ? y : source.Height - y - height, width, height, pixels);
        SetTarget(null);
        if (source is null)
            FlipRows(pixels, width * 4);
        return pixels;
    }

    public void Dispose()
    {
        textures.Dispose();
        Rlgl.UnloadVertexBuffer(buffer);
        Rlgl.UnloadVertexBuffer(indices);
        Rlgl.UnloadVertexArray(array);
    }

    static void FlipRows(Span<byte> pixels, int row)
    {
        Span<byte> spare = new byte[row];
        for (int top = 0, bottom = pixels.Length - row; top < bottom; top += row, bottom -= row)
        {
            pixels.Slice(top, row).CopyTo(spare);
            pixels.Slice(bottom, row).CopyTo(pixels[top..]);
            spare.CopyTo(pixels[bottom..]);
        }
    }

    /// <summary>Writes behind what was written before, and takes fresh memory once the buffer is full.</summary>
    void Draw(ReadOnlySpan<Vertex> quads)
    {
        int count = quads.Length / 4;
        // A batch is drawn as one range and can't wrap around: with 16000 quads written, 500 more
        // start again at 0.
        if (written + count > MostQuads)
        {
            Gl.RenewBuffer(buffer, MostQuads * 4 * sizeof(Vertex));
            written = 0;
        }
        fixed (Vertex* data = quads)
            Rlgl.UpdateVertexBuffer(buffer, data, quads.Length * sizeof(Vertex), written * 4 * sizeof(Vertex));
        Rlgl.DrawVertexArrayElements(written * 6, count * 6, null);
        written += count;
    }

    /// <summary>Whoever draws on only a part of the screen must not see the last frame in the rest.</summary>
    void ClearScreen()
    {
        if (isScreenCleared || target is not null)
            return;
        isScreenCleared = true;
        Rlgl.DisableScissorTest();
        Clear(Color.Black);
    }

    ShaderProgram Find(string name)
    {
        if (programs.TryGetValue(name, out ShaderProgram? program))
            return program;
        program = ShaderProgram.Load(name);
        if (program is null)
            Log.Warning($"There is no shader \"{name}\"; what uses it is drawn plainly");
        // A missing shader is remembered as plain, so the warning comes once for each name.
        return programs[name] = program ?? plain;
    }

    static void SetMask(in DrawState state)
    {
        if (state.MaskMode == MaskMode.None)
            return;
        Gl.Enable(Gl.StencilTest);
        switch (state.MaskMode)
        {
            case MaskMode.Inside:
                Gl.StencilFunc(Gl.Equal, state.Mask);
                Gl.StencilOp(Gl.Keep);
                break;
            case MaskMode.Outside:
                Gl.StencilFunc(Gl.NotEqual, state.Mask);
                Gl.StencilOp(Gl.Keep);
                break;
            case MaskMode.Write:
                Rlgl.ColorMask(false, false, false, false);
                // An outermost mask stamps its number everywhere it covers. A nested one raises
                // only pixels that hold OuterMask, so 1 becomes 2, and overlapping quads don't
                // raise a pixel twice. Its own number therefore has to be OuterMask + 1 for Inside
                // to match.
                Gl.StencilFunc(state.OuterMask == 0 ? Gl.Always : Gl.Equal, state.OuterMask == 0 ? state.Mask : state.OuterMask);
                Gl.StencilOp(state.OuterMask == 0 ? Gl.Replace : Gl.Increase);
                break;
        }
    }

    static void SetAttribute(uint index, int size, int type, bool normalized, int offset)
    {
        Rlgl.SetVertexAttribute(index, size, type, normalized, sizeof(Vertex), offset);
        Rlgl.EnableVertexAttribute(index);
    }
}
