/*
 * Checks reading and writing in the folder Folders.Root: plain text, serialized records with and
 * without base64, and the device id built on such storage. Tests go through FileIO or Device and
 * then inspect or damage the file directly, to show that bad content is answered with null or an
 * older value instead of an exception. Restart stands between steps where a value must outlive the
 * running program.
 */
namespace Pelmora.Tests;

using Nibo;
using Pelmora.Engine;
using SlotGame.IO;

public class FileTests : GameTest
{
    static string PathOf(string name) => Path.Combine(Folders.Root, name);

    [Fact]
    public void TextFilesGiveBackTheirFirstLine()
    {
        Assert.Null(FileIO.ReadStringFromFile("log.txt"));
        FileIO.WriteStringToFile("one\ntwo", "log.txt");
        Assert.Equal("one", FileIO.ReadStringFromFile("log.txt"));
        Assert.Equal("one\ntwo\n"u8, File.ReadAllBytes(PathOf("log.txt")));

        // The line break added on writing counts: "1234" makes 5 bytes and is still too short,
        // "12345" makes 6 and is valid.
        FileIO.WriteStringToFile("1234", "log.txt");
        Assert.False(FileIO.IsFileValid("log.txt"));
        FileIO.WriteStringToFile("12345", "log.txt");
        Assert.True(FileIO.IsFileValid("log.txt"));
        FileIO.DeleteFile("log.txt");
        // Deleting a file that is already gone must not throw.
        FileIO.DeleteFile("log.txt");
        Assert.False(FileIO.IsFileValid("log.txt"));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void RecordsComeBackOnlyWholeAndAsTheirOwnType(bool base64)
    {
        Presets written = new() { id = "1053", rows = [["1,2", "ü"], []] };
        Assert.True(base64 ? FileIO.WriteSerializeClassToFileWithBase64(written, "a.sav") : FileIO.WriteSerializeClassToFile(written, "a.sav"));
        Presets? read = Read<Presets>();
        Assert.Equal(("1053", "ü", 2), (read!.id, read.rows[0][1], read.rows.Count));
        // Other has an id field as well, so matching fields are not enough; the type written has
        // to be the type asked for.
        Assert.Null(Read<Other>());

        byte[] whole = File.ReadAllBytes(PathOf("a.sav"));
        // Cuts the file at each possible length, from empty to one byte short, as an interrupted
        // write might leave it.
        for (int length = 0; length < whole.Length; length++)
        {
            File.WriteAllBytes(PathOf("a.sav"), whole[..length]);
            Assert.Null(Read<Presets>());
        }
        File.WriteAllBytes(PathOf("a.sav"), [0xff, 0, 1, 2, 0xfe]);
        Assert.Null(Read<Presets>());

        T? Read<T>() where T : class =>
            base64 ? FileIO.ReadSerializeClassFromFileWithBase64<T>("a.sav") : FileIO.ReadSerializeClassFromFile<T>("a.sav");
    }

    [Fact]
    public void AFileThatCannotBeWrittenIsReported()
    {
        // A directory of the same name makes the write fail.
        Directory.CreateDirectory(PathOf("taken.sav"));
        Assert.False(FileIO.WriteStringToFile("text", "taken.sav"));
        Assert.Contains("taken.sav", Assert.Single(TakeErrors()));
    }

    [Fact]
    public void TheDeviceKeepsItsIdForEveryLaterStart()
    {
        string id = Device.GetUUID();
        Assert.Equal(32, id.Length);
        Restart();
        Assert.Equal(id, SlotGame.Device.GetUUID());

        Device.SetDeviceInfo(new Device.DeviceInfo { uuid = "given" });
        Restart();
        Assert.Equal("given", Device.GetUUID());

        File.WriteAllText(PathOf(Device.INFO_FILE_NAME), "rubbish");
        Restart();
        // The info file is now unreadable, so the id has to come from a second place where it was
        // kept.
        Assert.Equal("given", Device.GetUUID());
        Assert.Equal(Device.DeviceType.Mobile, Device.GetDeviceType());
    }

    public class Presets
    {
        public string id = "";
        public List<List<string>> rows = [];
    }

    public class Other
    {
        public string id = "";
    }
}
