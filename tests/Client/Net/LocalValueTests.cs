/*
 * Checks the values that `KeltroPrefs` keeps on the device: the stored form, the handling of
 * defaults, the move of plain entries and the recovery from damage. Entries lie in `Preferences`
 * under a hashed name, encrypted with a pass phrase from the `local.key` file. Tests that need a
 * new start call `Restart` and read again, which shows what has really reached the disk.
 */
namespace Pelmora.Tests;

using System.Security.Cryptography;
using System.Text;
using Keltro;
using Keltro.Net;
using Keltro.User;
using Pelmora.Engine;

public class LocalValueTests : NetworkTest
{
    /// <summary>Entries of earlier installations have to stay readable.</summary>
    [Fact]
    public void Values_are_kept_in_the_old_form()
    {
        // A fixed phrase lets the test work out the cipher key by itself.
        ServerSettings.Current.LocalEncryptKey = "a pass phrase of 38 printable letters!";
        KeltroPrefs.SetLocalValue("volume", -0.25f);

        // The hash is read as UTF-8, which turns invalid bytes into replacement characters. That
        // loss is part of the name, so another encoding, hex for instance, would no longer find
        // existing entries.
        string name = Encoding.UTF8.GetString(MD5.HashData("volume"u8));
        // MD5 gives 16 bytes and Triple DES takes 24 here, so the first 8 are repeated at the end.
        byte[] keys = MD5.HashData("a pass phrase of 38 printable letters!"u8);
        using TripleDES cipher = TripleDES.Create();
        (cipher.Mode, cipher.Padding, cipher.Key) = (CipherMode.ECB, PaddingMode.PKCS7, [.. keys, .. keys[..8]]);
        byte[] stored = Convert.FromBase64String(Preferences.Get(name));
        Assert.Equal("-0.25", Encoding.UTF8.GetString(cipher.CreateDecryptor().TransformFinalBlock(stored, 0, stored.Length)));
        Assert.Equal(name, KeltroPrefs.ConvertToHashKey("volume"));
    }

    [Fact]
    public void Defaults_are_kept_by_the_first_reading()
    {
        Assert.Equal("", KeltroPrefs.GetLocalValue("new"));
        Assert.False(KeltroPrefs.ContainsLocalValue("new"));
        // A reading without a default stores nothing, but one with a default does. The 1 is
        // therefore found again as text, and it wins over the later default 5.
        Assert.Equal(1, KeltroPrefs.GetLocalValue("new", 1));
        Assert.Equal("1", KeltroPrefs.GetLocalValue("new"));
        Assert.Equal(1, KeltroPrefs.GetLocalValue("new", 5));

        KeltroPrefs.SetLocalValue("new", "");
        Assert.Equal("", KeltroPrefs.GetLocalValue("new", "default"));
        Restart();
        Assert.True(KeltroPrefs.ContainsLocalValue("new"));
        KeltroPrefs.DeleteLocalValue("new");
        Assert.Equal("default", KeltroPrefs.GetLocalValue("new", "default"));
    }

    [Fact]
    public void Plain_values_of_early_builds_move()
    {
        // An early entry lies under its plain name. The first reading moves it, so the second must
        // find 12 in the new place, the old one being empty.
        Preferences.Set("spins", 12);
        Assert.True(KeltroPrefs.ContainsLegacyLocalValue("spins"));
        Assert.Equal(12, KeltroPrefs.GetLocalValue("spins", 0));
        Assert.False(KeltroPrefs.ContainsLegacyLocalValue("spins"));
        Assert.Equal(12, KeltroPrefs.GetLocalValue("spins", 0));
    }

    [Theory]
    [InlineData("no base64")]
    [InlineData("AAAA")]
    [InlineData("AAAAAAAAAAA=")]
    [InlineData("")]
    public void A_damaged_entry_counts_as_missing(string damaged)
    {
        // `Convert.FromBase64String` skips spaces, so even "no base64" decodes, to 6 bytes, and
        // "AAAA" to 3; neither fills a cipher block of 8. The longer text does fill one and gets
        // as far as decryption. Three keys are needed because a reading with a default repairs its
        // entry: "b" gives 3 again although 4 is offered.
        foreach (string key in new[] { "a", "b", "c" })
            Preferences.Set(KeltroPrefs.ConvertToHashKey(key), damaged);

        Assert.Equal("x", KeltroPrefs.GetLocalValue("a", "x"));
        Assert.Equal((3, 3), (KeltroPrefs.GetLocalValue("b", 3), KeltroPrefs.GetLocalValue("b", 4)));
        Assert.Equal("", KeltroPrefs.GetLocalValue("c"));
    }

    [Fact]
    public void A_value_that_is_no_number_takes_the_default()
    {
        KeltroPrefs.SetLocalValue("volume", "loud");
        Assert.Equal(0.5f, KeltroPrefs.GetLocalValue("volume", 0.5f));
    }

    /// <summary>Each start reads settings before anything shows.</summary>
    [Fact]
    public void The_game_starts_with_a_damaged_store()
    {
        MyInfo.Settings.BgmVolume = 0.25f;
        string file = Path.Combine(Folders.Persistent, "preferences");
        foreach (string target in new[] { file, Path.Combine(Folders.Root, "local.key") })
        {
            // Lets the host take a step before the file is read and damaged.
            Host.Step();
            byte[] data = File.ReadAllBytes(target);
            // Two bits change near the end, and the last three bytes are cut off, so both content
            // and length are wrong. The file must have at least 10 bytes.
            data[^10] ^= 3;
            File.WriteAllBytes(target, data[..^3]);
            Restart();
            MyInfo.Initialize();
            // The old volume may be lost, so only its range is checked. What matters is that the
            // store takes a new value again, which also prepares the second round.
            Assert.InRange(MyInfo.Settings.BgmVolume, 0, 1);
            MyInfo.Settings.BgmVolume = 0.25f;
            Assert.Equal(0.25f, MyInfo.Settings.BgmVolume);
        }
    }

    [Fact]
    public void Each_installation_has_a_pass_phrase_of_its_own()
    {
        KeltroPrefs.SetLocalValue("a", "b");
        string path = Path.Combine(Folders.Root, "local.key");
        // 38 visible ASCII characters with no space among them. Reading "b" after the restart
        // shows that the phrase was loaded from the file and not made anew.
        Assert.Matches("^[!-~]{38}$", File.ReadAllText(path));
        if (!OperatingSystem.IsWindows())
            Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(path));
        Restart();
        Assert.Equal("b", KeltroPrefs.GetLocalValue("a"));
    }
}
