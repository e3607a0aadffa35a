namespace Keltro.LoadingScreen;

using Pelmora.Engine;

/// <summary>What has become of one step.</summary>
public sealed class Result
{
    public bool success;
    public string? error;

    /// <summary>The next scene, which waits for leave to take over. Only the last step has one.</summary>
    public SceneLoad? sceneAsyncOperation;
}
