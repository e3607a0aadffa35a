namespace Pelmora.Content;

/// <summary>What every screen shares: type, controls, treasures, light and the sounds of the interface. Comes with the program.</summary>
public static class House
{
    public static readonly ContentBundle Bundle = new("house", _ => { }) { IsBuiltIn = true, Stock = Fill };

    static void Fill()
    {
        _ = (Faces.Title, Faces.Text, Faces.Strong);
    }
}
