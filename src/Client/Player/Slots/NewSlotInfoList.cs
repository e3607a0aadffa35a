/*
 * Turns the records into Base64 text and back through one binary layout: a count, then five fields
 * for each record. FromText has to read the fields in the order and with the types in which ToText
 * writes them, so the two change together. The text holds no mark of its layout, so text kept
 * under another one is misread or rejected.
 */
namespace Keltro.User;

using Pelmora.Engine;

/// <summary>The memory of new slots in the form in which the device keeps it.</summary>
public class NewSlotInfoList
{
    public List<NewSlotInfo> datas = [];

    public static NewSlotInfoList FromText(string text)
    {
        NewSlotInfoList list = new();
        try
        {
            using BinaryReader input = new(new MemoryStream(Convert.FromBase64String(text)));
            // A count above the records present runs into the end of the stream, an IOException,
            // and the catch below drops everything.
            for (int count = input.ReadInt32(); count > 0; count--)
                list.datas.Add(new NewSlotInfo
                {
                    slotID = input.ReadString(),
                    popupID = input.ReadInt32(),
                    posterViewCount = input.ReadInt32(),
                    popupViewCount = input.ReadInt32(),
                    isEnter = input.ReadBoolean(),
                });
            return list;
        }
        catch (Exception e) when (e is FormatException or IOException or ArgumentException)
        {
            Log.Warning($"The memory of new slots can't be read and begins anew: {e.Message}");
            // A new list, as the other may already hold records read before the failure.
            return new NewSlotInfoList();
        }
    }

    public string ToText()
    {
        using MemoryStream buffer = new();
        using BinaryWriter output = new(buffer);
        output.Write(datas.Count);
        foreach (NewSlotInfo info in datas)
        {
            output.Write(info.slotID);
            output.Write(info.popupID);
            output.Write(info.posterViewCount);
            output.Write(info.popupViewCount);
            output.Write(info.isEnter);
        }
        output.Flush();
        return Convert.ToBase64String(buffer.ToArray());
    }
}
