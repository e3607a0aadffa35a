namespace Pelmora.Engine;

/// <summary>A file or folder that the program can't do without isn't to be had just now. The message is a sentence for the player.</summary>
public sealed class StorageException(string sentence, Exception? cause = null) : IOException(sentence, cause)
{
    /// <summary>Whether the system has refused a file operation, as opposed to a fault of the program.</summary>
    public static bool IsCause(Exception e) => e is IOException or UnauthorizedAccessException;
}
