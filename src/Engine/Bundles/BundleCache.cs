namespace Pelmora.Engine;

using Microsoft.Win32.SafeHandles;

/// <summary>Downloaded bundles between runs, the latest version of each. Files not used for long make room for new ones.</summary>
public static class BundleCache
{
    /// <summary>Bytes that the cache may fill before the files unused for longest go.</summary>
    public static long Limit { get; set; } = 2L << 30;

    /// <summary>Null when there is no such file or it isn't whole; a damaged one is removed.</summary>
    internal static BundleFile? Open(string url, BundleKey key)
    {
        string path = PathOf(url, key);
        if (!File.Exists(path) || HandleOf(path) is not { } file)
            return null;
        BundleFile? bundle = null;
        Quietly(() => bundle = BundleFile.Open(file, key.Hash));
        if (bundle is not null)
        {
            Quietly(() => File.SetLastAccessTimeUtc(path, DateTime.UtcNow));
            return bundle;
        }
        file.Dispose();
        Log.Warning($"The cached copy of {url} is damaged; it is fetched again");
        Quietly(() => File.Delete(path));
        return null;
    }

    /// <summary>Keeps a sound bundle for the next time, and opens it.</summary>
    internal static BundleFile? Keep(string url, BundleKey key, byte[] data)
    {
        SafeFileHandle? kept = null;
        Quietly(() =>
        {
            MakeRoom(data.Length);
            string path = PathOf(url, key);
            SafeFile.Write(path, data);
            kept = HandleOf(path);
            RemoveOtherVersions(path);
        });
        return BundleFile.OpenSound(data, kept);
    }

    public static void Clear() => Quietly(() => Directory.Delete(Folders.BundleCache, true));

    /// <summary>The file may be deleted or replaced while it is open.</summary>
    static SafeFileHandle? HandleOf(string path)
    {
        SafeFileHandle? file = null;
        Quietly(() => file = File.OpenHandle(path, share: FileShare.Read | FileShare.Delete));
        return file;
    }

    /// <summary>By the bundle's name, not by its address: the same bundle may come from another host or port at the next start.</summary>
    static string PathOf(string url, BundleKey key)
    {
        string name = url.Split('?')[0].Split('/')[^1].Replace($"_{key.Hash}", "", StringComparison.Ordinal);
        string safe = string.Concat(name.Select(c => char.IsAsciiLetterOrDigit(c) ? c : '_'));
        return Path.Combine(Folders.BundleCache, $"{safe}.{(key.Hash.IsZero ? "v" + key.Version : key.Hash)}");
    }

    /// <summary>Also the files without a dot, which earlier versions of the game have named by address.</summary>
    static void RemoveOtherVersions(string path)
    {
        string name = Path.GetFileNameWithoutExtension(path);
        foreach (string other in Directory.EnumerateFiles(Folders.BundleCache))
            if (other != path && (Path.GetFileNameWithoutExtension(other) == name || !Path.HasExtension(other)))
                File.Delete(other);
    }

    static void MakeRoom(long needed)
    {
        DirectoryInfo folder = new(Folders.BundleCache);
        if (!folder.Exists)
            return;
        FileInfo[] files = [.. folder.GetFiles().OrderBy(f => f.LastAccessTimeUtc)];
        long total = needed + files.Sum(f => f.Length);
        foreach (FileInfo file in files)
        {
            if (total <= Limit)
                return;
            total -= file.Length;
            file.Delete();
        }
    }

    static void Quietly(Action action)
    {
        try { action(); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { Log.Warning($"The bundle cache can't be changed: {e.Message}"); }
    }
}
