namespace Pelmora.Contract;

using System.Text.Json;

/// <summary>Tells that a text can't be read as the record that was expected, and where it goes wrong.</summary>
public sealed class WireException : Exception
{
    internal WireException(string path, string reason)
        : base(path == "" ? reason : $"{path}: {reason}")
    {
        Path = path;
        Reason = reason;
    }

    /// <summary>The keys that lead to the fault, such as "data.pays[2].jp"; empty for the text as a whole.</summary>
    public string Path { get; }

    private string Reason { get; }

    /// <summary>The JSON reader reports half a surrogate pair as an invalid operation.</summary>
    internal static bool Covers(Exception fault) => fault is WireException or JsonException or InvalidOperationException;

    internal static WireException Unexpected(JsonTokenType found, string wanted) => new("", $"{wanted} expected, {found} found");

    /// <summary>The same fault seen from one level further out.</summary>
    internal static WireException Within(string step, Exception fault)
    {
        if (fault is not WireException inner)
            return new WireException(step, fault.Message);
        string dot = step == "" || inner.Path == "" || inner.Path[0] == '[' ? "" : ".";
        return new WireException(step + dot + inner.Path, inner.Reason);
    }
}
