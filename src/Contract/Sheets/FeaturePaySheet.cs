namespace Pelmora.Contract;

/// <summary>A kind of win that no line makes.</summary>
/// <param name="Number">What its pays carry as their feature, from 1.</param>
/// <param name="IsInExtras">Whether the screen adds it up from the extras, which then have to come to what is paid.</param>
public sealed record FeaturePaySheet(int Number, string Name, bool IsInExtras = true);
