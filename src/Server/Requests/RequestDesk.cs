namespace Pelmora.Server.Requests;

using Keltro.Net.Client;
using Pelmora.Contract;
using Pelmora.Engine;
using Pelmora.Server.Features;
using Pelmora.Server.Features.Missions;
using Pelmora.Server.Players;

/// <summary>
/// Takes game requests one after the other. A request that is refused or fails leaves the player as the last answer left him.
/// </summary>
public sealed class RequestDesk(ServerContext server)
{
    /// <param name="requestId">The same for a request that is sent again; empty when it can't be told.</param>
    public string Handle(string json, string requestId = "")
    {
        lock (server.Gate)
            try
            {
                using Request request = Request.Read(json);
                return Answer(request, requestId);
            }
            catch (Refusal refusal)
            {
                return Refuse(refusal);
            }
            catch (StorageException e)
            {
                Log.Error(e.Message);
                return Refuse(Refusal.Storage(e.Message));
            }
            catch (Exception e)
            {
                Log.Exception(e, null, "answering a request");
                return Refuse(Refusal.ServerError);
            }
    }

    string Answer(Request request, string requestId)
    {
        string name = request.Name;
        if (RequestTable.BeforeLogin.TryGetValue(name, out Func<ServerContext, Request, ClientResponse>? start))
            return Write(start(server, request), server.Now);
        Call call() => new(server, request, StartRequests.FindPlayer(server, request));
        if (Closed.Requests.TryGetValue(name, out Closed.Row? row) && !row.IsOpen(server.Options.Features))
            return Write(row.Answer(call().Now), server.Now);
        if (OpenRequests.All.TryGetValue(name, out Func<Call, ClientResponse>? open))
            return Change(open, call(), requestId);
        if (RequestTable.Reading.TryGetValue(name, out Func<Call, ClientResponse>? read))
            return Write(read(call()), server.Now);
        if (RequestTable.Changing.TryGetValue(name, out Func<Call, ClientResponse>? change))
            return Change(change, call(), requestId);
        throw Refusal.UnknownRequest;
    }

    string Change(Func<Call, ClientResponse> change, Call call, string requestId)
    {
        Player player = call.Player;
        if (player.Answers.Find(requestId) is { } given)
            return given;
        try
        {
            ClockCorrection.Note(player, call.Now);
            Features.Store.VipResets.Note(call);
            ClientResponse reply = change(call);
            long time = call.Now;
            if (TellsMissions(reply))
            {
                time = Math.Max(time, player.MissionsToldAt + 1);
                player.MissionsToldAt = time;
            }
            string answer = Write(reply, time);
            player.Answers.Add(requestId, answer);
            server.Players.Save(player);
            return answer;
        }
        catch
        {
            server.Players.Revert(player);
            throw;
        }
    }

    /// <summary>
    /// Whether the client compares the time of a reply: it takes missions only when they are newer than those it has, in whole
    /// seconds, and there can be several spins in one.
    /// </summary>
    bool TellsMissions(ClientResponse reply) => MissionHub.Exists(server.Options.Features) && reply is IMissionNews;

    public string Refuse(Refusal refusal) => Write(new ClientResponse { ret = refusal.Code, error = refusal.Message }, server.Now);

    static string Write(ClientResponse reply, long time)
    {
        reply.ts = time;
        return Wire.Write(reply);
    }
}
