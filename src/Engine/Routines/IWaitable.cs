namespace Pelmora.Engine;

/// <summary>Something a routine can wait for. It is asked at once, and then once a frame until the answer is no.</summary>
public interface IWaitable
{
    bool KeepWaiting { get; }
}
