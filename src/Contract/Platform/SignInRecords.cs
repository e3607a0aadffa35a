namespace Pelmora.Contract;

public class SignInCall : BackendCall
{
    /// <summary>One of <see cref="IdentityKinds"/>.</summary>
    public string provider = "";
    public string profile = "";
}

public class ProfilesReply : BackendReply
{
    public TestProfileData[] profiles = [];
}

public class TestProfileData
{
    public string id = "";
    public string name = "";

    /// <summary>Its address.</summary>
    public string picture = "";

    /// <summary>The level of the game account that the profile leads to; 0 when it has none.</summary>
    public long level;
}

public class TokenReply : BackendReply
{
    public string token = "";
}

/// <summary>A question to the social network.</summary>
public class GraphCall : BackendCall
{
    public string token = "";
    public string method = "";
    public string path = "";
}

public class GraphReply : BackendReply
{
    /// <summary>A JSON object.</summary>
    public string result = "";
}
