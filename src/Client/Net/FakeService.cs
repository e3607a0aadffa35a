namespace Keltro.Net;

using Pelmora.Engine;

/// <summary>A part of the test mode: made at its first use, on an object that has its name and outlives scenes.</summary>
public abstract class FakeService<T> : Component where T : FakeService<T>, new()
{
    static T? instance;

    static FakeService() => World.Beginning += () => instance = null;

    public static T Instance
    {
        get
        {
            if (!instance.Exists())
            {
                SceneObject holder = new(typeof(T).Name);
                holder.KeepAcrossScenes();
                instance = holder.AddComponent<T>();
            }
            return instance;
        }
    }
}
