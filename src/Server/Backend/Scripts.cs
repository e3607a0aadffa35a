namespace Pelmora.Server.Backend;

using System.Text.Json;
using Pelmora.Contract;

/// <summary>The maker's scripts, which name pages and pass notifications on. This server sends none.</summary>
static class Scripts
{
    static readonly string[] promotions = ["notice", "coupon"];

    /// <summary>Null when there is no such script.</summary>
    public static ScriptReply? Run(ScriptCall call, string root)
    {
        string? promotion = call.keys.Zip(call.values).FirstOrDefault(parameter => parameter.First == "promotionId").Second;
        return call.name switch
        {
            "GetPromotionData" or "GetPromotion987" => new ScriptReply { result = JsonSerializer.Serialize(Promotions(promotion, root)) },
            "GetLimitLoseLead" or "GetLimitLose" => new ScriptReply { result = $"{root}/pages/limits" },
            "GetUPPURL" => new ScriptReply { result = $"{root}/pages/uppInfo" },
            "TargetSendPush" => new ScriptReply(),
            _ => null,
        };
    }

    /// <summary>All of them, or the one that is asked for.</summary>
    static object Promotions(string? id, string root)
    {
        object describe(string page) => new { title = page, priority = Array.IndexOf(promotions, page), url = $"{root}/pages/{page}", language = "en" };
        return id is null ? promotions.Select(describe) : promotions.Contains(id) ? describe(id) : new object();
    }
}
