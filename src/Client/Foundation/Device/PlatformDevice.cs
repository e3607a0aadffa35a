namespace Nibo;

/// <summary>A device id that a platform supplies itself.</summary>
public class PlatformDevice
{
    public string Uuid { get; set; } = "";

    public bool IsUuidEmpty => string.IsNullOrEmpty(Uuid);

    public virtual string GetUuid() => "";
}
