namespace SlotGame;

using System.Text;

/// <summary>Joins texts on a shared builder: <c>StringMaker.New().Append(a).Append(b).Build()</c>.</summary>
public static class StringMaker
{
    static StringInfo shared = new();

    /// <summary>The shared builder, emptied; while somebody is still building on it, a fresh one takes its place.</summary>
    public static StringInfo New()
    {
        if (shared.IsInUse)
            shared = new StringInfo();
        return shared.Init();
    }

    public sealed class StringInfo
    {
        readonly StringBuilder sb = new();

        internal bool IsInUse { get; private set; }

        public StringInfo Init()
        {
            sb.Clear();
            IsInUse = true;
            return this;
        }

        public StringInfo Append(string? text)
        {
            sb.Append(text);
            return this;
        }

        public StringInfo AppendLine()
        {
            sb.AppendLine();
            return this;
        }

        public string Build()
        {
            IsInUse = false;
            return sb.ToString();
        }
    }
}
