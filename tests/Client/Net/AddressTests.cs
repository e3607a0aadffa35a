/*
 * Checks how the addresses of the services are derived, which addresses are refused, and how
 * settings are read from a file. The tests work on the shared ServerSettings.Current and on the
 * static Address, which reflects it until a forced address is accepted.
 */
namespace Pelmora.Tests;

using Keltro.Net;
using Pelmora.Engine;

public class AddressTests : NetworkTest
{
    [Fact]
    public void One_address_moves_every_service()
    {
        // Scheme, host and port are kept and the path "elsewhere" is dropped; each service then
        // adds its own path.
        ServerSettings.Current.MoveTo(new Uri("http://127.0.0.1:8123/elsewhere"));

        Assert.Equal("http://127.0.0.1:8123/api", Address.API);
        Assert.Equal("http://127.0.0.1:8123/assetbundles", Address.CDN_ASSETBUNDLES);
        Assert.Equal(
            ("http://127.0.0.1:8123", "http://127.0.0.1:8123", "http://127.0.0.1:8123/address"),
            (ServerSettings.Current.ConfigurationServer, ServerSettings.Current.BackendServer, ServerSettings.Current.PublicAddressService));
    }

    /// <summary>
    /// Plain http fails for a host other than the local machine, and a local address doesn't help a
    /// scheme such as ftp.
    /// </summary>
    [Theory]
    [InlineData("http://play.test")]
    [InlineData("ftp://127.0.0.1")]
    public void Secrets_do_not_travel_openly(string server) =>
        Assert.Throws<FormatException>(() => ServerSettings.Current.MoveTo(new Uri(server)));

    [Theory]
    [InlineData("https://new.test:9/way/api", "https://new.test:9/way/api")]
    [InlineData("http://localhost:5/api", "http://localhost:5/api")]
    [InlineData("", "https://server.test:443/api")]
    [InlineData(null, "https://server.test:443/api")]
    [InlineData("http://new.test/api", "https://server.test:443/api")]
    [InlineData("/api", "https://server.test:443/api")]
    public void The_server_can_name_another_address_that_is_safe(string? named, string used)
    {
        Address.SetForceURI(named);
        Assert.Equal((used, used != "https://server.test:443/api"), (Address.API, Address.UseForceURI));
    }

    /// <summary>The file that comes with the program, and what becomes of a broken one.</summary>
    [Fact]
    public void Settings_come_from_a_file()
    {
        ServerSettings shipped = ServerSettings.Load(Path.Combine(AppContext.BaseDirectory, "settings.json"));
        Assert.NotEqual("", shipped.TitleId);
        Assert.NotEqual("", shipped.AttributionSecret);
        Assert.EndsWith("_qa", shipped.Qa.BackendSharedSettings);

        string broken = Path.Combine(Folders.Root, "settings.json");
        // The JSON breaks off after the key. Load must then return usable settings with an empty
        // TitleId and report one error that names the file.
        SafeFile.Write(broken, "{\"titleId\":"u8);
        Assert.Equal("", ServerSettings.Load(broken).TitleId);
        Assert.Contains("settings.json", Assert.Single(TakeErrors()));
    }
}
