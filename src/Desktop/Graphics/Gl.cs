/*
 * Calls OpenGL through function pointers that it reads out of the native raylib library. Load
 * fills the static pointer fields, and the methods that call through them only work after it;
 * Describe looks its function up itself. One set of pointers serves the whole process until the
 * next Load replaces it. Most methods act on whatever is enabled or bound at the moment, so the
 * order of calls matters, and a current graphics context is needed throughout.
 */
namespace Pelmora.Desktop;

using System.Runtime.InteropServices;
using Raylib_cs;

/// <summary>The few functions of the graphics driver that the window library has loaded but doesn't offer.</summary>
static unsafe class Gl
{
    public const int ColorBuffer = 0x4000, StencilBuffer = 0x400;
    public const int CullFace = 0x0B44, StencilTest = 0x0B90;
    public const int Always = 0x0207, Equal = 0x0202, NotEqual = 0x0205;
    public const int Keep = 0x1E00, Replace = 0x1E01, Increase = 0x1E02;
    public const int Vendor = 0x1F00, Renderer = 0x1F01;
    const int ArrayBuffer = 0x8892, StreamDraw = 0x88E0, Renderbuffer = 0x8D41, Framebuffer = 0x8D40;
    const int DepthStencil = 0x88F0, DepthStencilAttachment = 0x821A, Rgba = 0x1908, UnsignedByte = 0x1401, UnpackRowLength = 0x0CF2;

    /// <summary>
    /// Asking by the name and assembly that the bindings themselves use leads to the module that
    /// has opened the window. A second copy of the library would have its own pointers, still
    /// empty.
    /// </summary>
    static readonly nint library = NativeLibrary.Load("raylib", typeof(Raylib).Assembly, null);

    /// <summary>
    /// Nothing checks these signatures against the driver's functions, so each must have exactly
    /// the native parameter types; a buffer's size, for example, is as wide as a pointer and
    /// therefore nint.
    /// </summary>
    static delegate* unmanaged<int, void> enable;
    static delegate* unmanaged<int, void> disable;
    static delegate* unmanaged<int, void> clear;
    static delegate* unmanaged<float, float, float, float, void> clearColor;
    static delegate* unmanaged<int, int, uint, void> stencilFunc;
    static delegate* unmanaged<int, int, int, void> stencilOp;
    static delegate* unmanaged<int, int, int, int, int, int, void*, void> readPixels;
    static delegate* unmanaged<int, int, void> pixelStore;
    static delegate* unmanaged<int, nint, void*, int, void> bufferData;
    static delegate* unmanaged<int, uint*, void> genRenderbuffers;
    static delegate* unmanaged<int, uint*, void> deleteRenderbuffers;
    static delegate* unmanaged<int, uint, void> bindRenderbuffer;
    static delegate* unmanaged<int, int, int, int, void> renderbufferStorage;
    static delegate* unmanaged<int, int, int, uint, void> framebufferRenderbuffer;

    /// <summary>To be called for each new window, since the driver may have moved.</summary>
    public static void Load()
    {
        enable = (delegate* unmanaged<int, void>)Find("glEnable");
        disable = (delegate* unmanaged<int, void>)Find("glDisable");
        clear = (delegate* unmanaged<int, void>)Find("glClear");
        clearColor = (delegate* unmanaged<float, float, float, float, void>)Find("glClearColor");
        stencilFunc = (delegate* unmanaged<int, int, uint, void>)Find("glStencilFunc");
        stencilOp = (delegate* unmanaged<int, int, int, void>)Find("glStencilOp");
        readPixels = (delegate* unmanaged<int, int, int, int, int, int, void*, void>)Find("glReadPixels");
        pixelStore = (delegate* unmanaged<int, int, void>)Find("glPixelStorei");
        bufferData = (delegate* unmanaged<int, nint, void*, int, void>)Find("glBufferData");
        genRenderbuffers = (delegate* unmanaged<int, uint*, void>)Find("glGenRenderbuffers");
        deleteRenderbuffers = (delegate* unmanaged<int, uint*, void>)Find("glDeleteRenderbuffers");
        bindRenderbuffer = (delegate* unmanaged<int, uint, void>)Find("glBindRenderbuffer");
        renderbufferStorage = (delegate* unmanaged<int, int, int, int, void>)Find("glRenderbufferStorage");
        framebufferRenderbuffer = (delegate* unmanaged<int, int, int, uint, void>)Find("glFramebufferRenderbuffer");
    }

    /// <summary>
    /// The text belongs to the driver and is copied into a string here; a null answer becomes an
    /// empty one.
    /// </summary>
    public static string Describe(int what) => Marshal.PtrToStringUTF8(((delegate* unmanaged<int, nint>)Find("glGetString"))(what)) ?? "";

    public static void Enable(int what) => enable(what);

    public static void Disable(int what) => disable(what);

    public static void Clear(int buffers) => clear(buffers);

    public static void ClearColor(float r, float g, float b, float a) => clearColor(r, g, b, a);

    /// <summary>
    /// The mask 0xff lets all eight bits of the stencil take part in the comparison.
    /// </summary>
    public static void StencilFunc(int function, int number) => stencilFunc(function, number, 0xff);

    /// <summary>
    /// Pixels that fail the stencil or depth test leave the stencil alone. With Equal, number 2 and
    /// Increase, a passing pixel turns 2 into 3, while a 1 stays 1.
    /// </summary>
    public static void StencilOp(int passed) => stencilOp(Keep, Keep, passed);

    public static void ReadPixels(int x, int y, int width, int height, Span<byte> rgba)
    {
        // The span must hold width * height * 4 bytes, as the driver isn't told its length: 100 by
        // 50 pixels need 20000. Rows come from the bottom up.
        fixed (byte* target = rgba)
            readPixels(x, y, width, height, Rgba, UnsignedByte, target);
    }

    /// <summary>How many pixels lie between the beginnings of two rows that are uploaded; 0 when rows are tight.</summary>
    public static void SetRowLength(int pixels) => pixelStore(UnpackRowLength, pixels);

    /// <summary>Gives the buffer fresh memory, so that writing doesn't wait for drawings that still read the old one.</summary>
    public static void RenewBuffer(uint buffer, int bytes)
    {
        Rlgl.EnableVertexBuffer(buffer);
        // This works on the buffer bound just before. With null for data the new contents are
        // undefined, so whatever is drawn must be written first.
        bufferData(ArrayBuffer, bytes, null, StreamDraw);
    }

    /// <summary>Gives the bound framebuffer a stencil, which pictures of the window library lack.</summary>
    public static uint AttachStencil(int width, int height)
    {
        uint id;
        genRenderbuffers(1, &id);
        bindRenderbuffer(Renderbuffer, id);
        renderbufferStorage(Renderbuffer, DepthStencil, width, height);
        // The framebuffer has to be bound already. The caller owns the returned id and hands it to
        // DeleteStencil.
        framebufferRenderbuffer(Framebuffer, DepthStencilAttachment, Renderbuffer, id);
        return id;
    }

    public static void DeleteStencil(uint id) => deleteRenderbuffers(1, &id);

    /// <summary>
    /// The export is a variable holding the driver's function, not the function itself, hence the
    /// dereference: "glEnable" reads the contents of glad_glEnable. A missing export throws here.
    /// </summary>
    static nint Find(string name) => *(nint*)NativeLibrary.GetExport(library, "glad_" + name);
}
