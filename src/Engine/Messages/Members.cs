namespace Pelmora.Engine;

using System.Collections;
using System.Collections.Concurrent;
using System.Reflection;

/// <summary>Finds methods by name, private and inherited ones included, as states, messages and authored events need them.</summary>
public static class Members
{
    /// <summary>What a state's name is followed by in the name of its routine.</summary>
    static readonly string[] stateEndings = ["Coroutine", "Routine", "State", ""];

    static readonly ConcurrentDictionary<(Type, string, bool), MethodInfo?> found = new();

    /// <summary>
    /// The method of that name on the most derived class that has it. One with a parameter is preferred when an
    /// argument is to be passed, one without when not.
    /// </summary>
    public static MethodInfo? Find(Type type, string name, bool withArgument) =>
        found.GetOrAdd((type, name, withArgument), static key => Search(key.Item1, key.Item2, key.Item3));

    /// <summary>Calls the method if the target has it, and tells whether it has. An error in it is logged.</summary>
    public static bool Call(object target, string name, object? argument)
    {
        MethodInfo? method = Find(target.GetType(), name, argument is not null);
        if (method is null)
            return false;
        try { method.Invoke(target, BindingFlags.DoNotWrapExceptions, null, Arguments(method, argument), null); }
        catch (Exception e) { Log.Exception(e, target as Component, name); }
        return true;
    }

    /// <summary>A new run of the routine of that name, or null when the target has none.</summary>
    public static IEnumerator? CreateRoutine(object target, string name, object? argument = null)
    {
        MethodInfo? method = Find(target.GetType(), name, argument is not null);
        if (method is null || !typeof(IEnumerator).IsAssignableFrom(method.ReturnType))
            return null;
        return (IEnumerator?)method.Invoke(target, BindingFlags.DoNotWrapExceptions, null, Arguments(method, argument), null);
    }

    /// <summary>The name of the routine that a state's name stands for, whichever ending the class uses; null when it has none.</summary>
    public static string? FindStateRoutine(Type type, string state)
    {
        foreach (string ending in stateEndings)
            if (Find(type, state + ending, false) is { } method && typeof(IEnumerator).IsAssignableFrom(method.ReturnType))
                return method.Name;
        return null;
    }

    static MethodInfo? Search(Type type, string name, bool withArgument)
    {
        MethodInfo? secondBest = null;
        for (Type? t = type; t is not null && t != typeof(object); t = t.BaseType)
        {
            foreach (MethodInfo method in t.GetMethods(BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
            {
                if (method.Name != name || method.IsGenericMethodDefinition)
                    continue;
                int parameters = method.GetParameters().Length;
                if (parameters == (withArgument ? 1 : 0))
                    return method;
                if (parameters <= 1)
                    secondBest ??= method;
            }
        }
        return secondBest;
    }

    static object?[]? Arguments(MethodInfo method, object? argument)
    {
        ParameterInfo[] parameters = method.GetParameters();
        return parameters.Length == 0 ? null : [Fit(argument, parameters[0].ParameterType)];
    }

    /// <summary>The value as the parameter's type, so that authored numbers and texts reach any simple parameter.</summary>
    internal static object? Fit(object? value, Type type)
    {
        type = Nullable.GetUnderlyingType(type) ?? type;
        if (value is null)
            return type.IsValueType ? Activator.CreateInstance(type) : null;
        if (type.IsInstanceOfType(value))
            return value;
        if (type.IsEnum)
            return value is string text ? Enum.Parse(type, text) : Enum.ToObject(type, Convert.ToInt64(value, global::System.Globalization.CultureInfo.InvariantCulture));
        return Convert.ChangeType(value, type, global::System.Globalization.CultureInfo.InvariantCulture);
    }
}
