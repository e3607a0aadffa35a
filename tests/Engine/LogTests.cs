/*
 * Puts a throwing writer in the console's place and checks that Log.Info doesn't fail and still
 * reaches its listeners.
 */
namespace Pelmora.Engine.Tests;

public sealed class LogTests : EngineTest
{
    [Theory]
    [InlineData(typeof(IOException))]
    [InlineData(typeof(UnauthorizedAccessException))]
    public void Goes_on_when_the_console_is_gone(Type refusal)
    {
        List<string> heard = [];
        TextWriter before = Console.Out;
        // Attributes can't hold exceptions, so the type is passed and the exception made here.
        Console.SetOut(new Refusing((Exception)Activator.CreateInstance(refusal)!));
        Log.Written += Hear;
        Log.ToConsole = true;
        try { Log.Info("news"); }
        finally
        {
            // These settings are static and would otherwise carry over into later tests.
            Log.ToConsole = false;
            Log.Written -= Hear;
            Console.SetOut(before);
        }
        Assert.Equal(["news"], heard);

        void Hear(LogEntry entry) => heard.Add(entry.Text);
    }

    /// <summary>As a file on a full disk does, or one that was closed.</summary>
    sealed class Refusing(Exception refusal) : StringWriter
    {
        public override void WriteLine(string? value) => throw refusal;
    }
}
