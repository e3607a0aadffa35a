namespace Keltro.UI;

using System.Collections;
using Pelmora.Engine;

/// <summary>One tab of a large popup, which is its host.</summary>
public abstract class BaseContentPanel : Component
{
    /// <summary>Asks the host to close.</summary>
    [NotAuthored] public Action? OnClose;

    /// <summary>Asks the host to load everything anew.</summary>
    public Action? OnRefresh { get; set; }

    /// <summary>Tells the host what went wrong.</summary>
    public Action<string>? OnError { get; set; }

    public abstract void Init();

    /// <summary>Clears the panel before it is shown again.</summary>
    public abstract void Reset();

    /// <summary>False keeps the host open.</summary>
    public abstract bool Close();

    public abstract IEnumerator UpdateContent(UpdateContentType updateType);

    /// <summary>Whether the back key may close the host now.</summary>
    public abstract bool CanBack();
}

public enum UpdateContentType
{
    First = 0,
    Refresh = 1,
}
