/*
 * Shows the lobby's slot cards from the JSON text in slotListTextAsset. Begin makes the fake
 * requester answer with that text, lets the network handler take in the reply, loads the posters,
 * and then gives the resulting slot data to the list view that Layout has placed.
 */
namespace Pelmora.DevTools;

using System.Collections;
using Keltro.LoadingScreen;
using Keltro.Lobby;
using Keltro.Net;
using Keltro.Net.Client;
using Keltro.User;
using Pelmora.Content;
using Pelmora.Contract;

public sealed class TestSlotList : BaseTestScene
{
    public static readonly TestScene Layout = TestScene.Of<TestSlotList>("The lobby's cards from a text, without a login", (scene, desk) =>
    {
        // Moves the heading up from 232, to leave more room for the cards.
        desk.Heading.At(0, 318);
        scene.listView = SlotLists.Add(desk.Stage);
    }) with
    { OpensPopups = false, Shows = typeof(SlotCard) };

    const int DEFAULT_AB_WEIGHT = 3;

    public SlotListView listView;

    /// <summary>
    /// Parsed at each request. The entries differ in mark, in having progs or not, and in two
    /// special cases: 1002 has an unlock level of 99, and 1017 a version of 99.0.
    /// </summary>
    public string slotListTextAsset = """
        {"data": {"list": [
          {"slotid": "1012", "mark": "featured", "ver": "0.1", "progs": [1234567890, 12345678, 345678]},
          {"slotid": "1020", "mark": "new", "ver": "0.1", "progs": [987654321, 8765432, 76543]},
          {"slotid": "1008", "mark": "normal", "ver": "0.1", "progs": [55500000, 5550000, 555000]},
          {"slotid": "1001", "mark": "normal", "ver": "0.1"},
          {"slotid": "1002", "mark": "normal", "ver": "0.1", "unlock_level": 99},
          {"slotid": "1017", "mark": "normal", "ver": "99.0"},
          {"slotid": "1036", "mark": "normal", "ver": "0.1"},
          {"slotid": "1058", "mark": "normal", "ver": "0.1"}]}}
        """;

    protected override void Start() => StartRoutine(Begin());

    IEnumerator Begin()
    {
        // Kept in a local, so that the request, the handler and the final lookup agree on one sort
        // even if LatestSort changes during the load.
        string sort = MyInfo.SlotGame.LatestSort;
        Fake.LoadedSlotList = _ => Wire.Read<SlotListResponse>(slotListTextAsset);
        yield return SetupAndLoad(
            new HTTPLoadingItem<SlotListResponse>(() => Fake.SlotList(sort), response => NetworkSystem.HTTPHandler.Do(response, sort)),
            LoadingRequests.Posters(DEFAULT_AB_WEIGHT));
        listView.Set(MyInfo.SlotGame.GetSlotDatas(sort), animation: false);
    }
}
