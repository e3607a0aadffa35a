namespace Pelmora.Engine;

using System.Runtime.InteropServices;

/// <summary>
/// Pixels outside the collected heap. Most are needed for a moment only, and the collector would keep their hundreds of megabytes
/// long after that.
/// </summary>
public sealed unsafe class LoosePixels : SafeHandle
{
    public LoosePixels(int length) : base(0, true)
    {
        Length = length;
        SetHandle((nint)NativeMemory.AllocZeroed((nuint)length));
    }

    public int Length { get; }

    /// <summary>For libraries that write the pixels themselves.</summary>
    public nint Start => handle;

    public Span<byte> Bytes => IsClosed ? throw new ObjectDisposedException(nameof(LoosePixels)) : new((void*)handle, Length);

    public override bool IsInvalid => handle == 0;

    protected override bool ReleaseHandle()
    {
        NativeMemory.Free((void*)handle);
        return true;
    }
}
