/*
 * Passes clipboard and driver queries to the graphics libraries, and web pages to the system's
 * shell.
 */
namespace Pelmora.Desktop;

using System.ComponentModel;
using System.Diagnostics;
using Pelmora.Engine;
using Raylib_cs;

/// <summary>The desktop's clipboard and browser.</summary>
sealed class DesktopServices : HostServices
{
    public override string Clipboard
    {
        get => Raylib.GetClipboardText_();
        set => Raylib.SetClipboardText(value);
    }

    public override GraphicsDevice GraphicsDevice => new(Gl.Describe(Gl.Renderer), Gl.Describe(Gl.Vendor));

    public override bool OpenPage(Uri address)
    {
        // With UseShellExecute the shell would as readily start a program or open a file, so other
        // schemes are refused.
        if (address.Scheme != Uri.UriSchemeHttp && address.Scheme != Uri.UriSchemeHttps)
            return false;
        try
        {
            using Process? browser = Process.Start(new ProcessStartInfo(address.AbsoluteUri) { UseShellExecute = true });
            // Tells that the shell took the address, not that a page appeared.
            return true;
        }
        catch (Win32Exception)
        {
            return false;
        }
    }
}
