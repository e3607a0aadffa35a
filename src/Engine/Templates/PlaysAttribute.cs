namespace Pelmora.Engine;

/// <summary>
/// What code asks of an authored animator or figure by name. On a field it is the one that the field holds, on a class any in the
/// template. Content tools see to it that everything is there, since whoever waits for something missing waits for ever.
/// </summary>
/// <param name="names">Triggers, parameters, states or animations.</param>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Class, AllowMultiple = true)]
public sealed class PlaysAttribute(params string[] names) : Attribute
{
    public string[] Names => names;

    /// <summary>Methods of the own class that clips have to call, because code waits for it.</summary>
    public string[] Calls { get; init; } = [];
}
