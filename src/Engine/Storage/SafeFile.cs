namespace Pelmora.Engine;

/// <summary>Files that are either the old or the new version, never half of one, whenever the program is killed.</summary>
public static class SafeFile
{
    public static void Write(string path, ReadOnlySpan<byte> data)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        string aside = $"{path}.{Environment.ProcessId}-{Environment.CurrentManagedThreadId}.new";
        using (FileStream stream = new(aside, FileMode.Create, FileAccess.Write))
        {
            stream.Write(data);
            stream.Flush(true);
        }
        File.Move(aside, path, true);
    }

    /// <summary>Null when there is no such file, or it can't be read.</summary>
    public static byte[]? Read(string path)
    {
        try { return File.Exists(path) ? File.ReadAllBytes(path) : null; }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"{path} can't be read: {e.Message}");
            return null;
        }
    }
}
