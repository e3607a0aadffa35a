namespace Pelmora.Server.Players;

/// <summary>
/// The last answers to requests that changed something. Whoever sends one again because the answer was lost gets the same one,
/// and nothing happens twice.
/// </summary>
public sealed class AnswerMemory
{
    const int Size = 8, LongestId = 100;

    public List<Answer> Latest { get; set; } = [];

    public string? Find(string request) => request == "" ? null : Latest.Find(answer => answer.Request == request)?.Text;

    public void Add(string request, string text)
    {
        if (request is "" or { Length: > LongestId })
            return;
        if (Latest.Count == Size)
            Latest.RemoveAt(0);
        Latest.Add(new Answer(request, text));
    }

    public sealed record Answer(string Request, string Text);
}
