namespace Pelmora.Engine;

/// <summary>
/// Marks a private field whose value is authored: it is stored in templates and copied with its component. Public
/// fields are authored without it.
/// </summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class AuthoredAttribute : Attribute
{
    /// <summary>For lists and arrays: how many elements code relies on.</summary>
    public int Min { get; init; }

    /// <summary>May stay empty although its type says otherwise.</summary>
    public bool Optional { get; init; }
}

/// <summary>Keeps a public field out of templates and copies.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class NotAuthoredAttribute : Attribute;
