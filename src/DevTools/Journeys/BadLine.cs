namespace Pelmora.DevTools;

using System.Text.Json;
using Pelmora.Engine;

/// <summary>Loses one answer in ten on its way from the game server, which has carried out what it was asked for.</summary>
public sealed class BadLine(IWebTransport line, int seed) : IWebTransport
{
    const int AnswersPerLoss = 10;

    /// <summary>These the game asks only once, and leaves the place where it did so when no answer comes.</summary>
    static readonly string[] spared = ["spin", "choice", "special", "reward_center", "sea_story", "topdollar_bonus"];

    readonly Random luck = new(seed);

    public async Task<WebReply> Send(WebRequest request, Action<float> progress, CancellationToken stopped)
    {
        bool isLost = LosesAnswerTo(NameOf(request));
        WebReply reply = await line.Send(request, progress, stopped).ConfigureAwait(false);
        return isLost ? throw new HttpRequestException("The answer was lost") : reply;
    }

    bool LosesAnswerTo(string name)
    {
        lock (luck)
            if (name == "" || spared.Contains(name) || luck.Next(AnswersPerLoss) > 0)
                return false;
        Log.Warning($"Loses the answer to {name}");
        return true;
    }

    static string NameOf(WebRequest request)
    {
        if (request.Body is null || !request.Url.EndsWith("/api", StringComparison.Ordinal))
            return "";
        using JsonDocument body = JsonDocument.Parse(request.Body);
        return body.RootElement.GetProperty("req").GetString()!;
    }
}
