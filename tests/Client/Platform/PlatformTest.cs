namespace Pelmora.Tests;

using System.Globalization;
using orvane.Client;
using Pelmora.Engine;

/// <summary>The platform with a made-up network, plug-in and attribution service, all of which tell the story.</summary>
public abstract class PlatformTest : NetworkTest, INativePlugin, IAttribution
{
    protected PlatformTest()
    {
        NativePlugin.Current = this;
        Attribution.Current = this;
    }

    /// <summary>Whether calls of the plug-in and events are part of the story.</summary>
    protected bool TellsNative { get; set; }

    protected bool TellsEvents { get; set; }

    /// <summary>Waits for an answer that comes in a later frame.</summary>
    protected T Await<T>(Action<Action<T>> ask) where T : class
    {
        List<T> answers = [];
        ask(answers.Add);
        Host.Run(0.5);
        return Assert.Single(answers);
    }

    object? INativePlugin.Call(string nativeClass, string method, params object[] arguments)
    {
        if (TellsNative)
            Story.Add($"{method}({string.Join(',', arguments.Select(argument => argument is string[] texts ? string.Join('+', texts) : argument))})");
        return method == "GetAndroidID" ? "android" : null;
    }

    void IAttribution.SendEvent(string name, IReadOnlyDictionary<string, object> attributes)
    {
        if (TellsEvents)
            Story.Add($"{name}[{string.Join(',', attributes.Select(item => string.Create(CultureInfo.InvariantCulture, $"{item.Key}={item.Value}")))}]");
    }
}
