/*
 * Lets a test scene answer the calls for slots, version, notices, coupons, deals and seas without
 * a server. The scene fills a Loaded member first; the matching method reads it at the moment of
 * the call and passes it to FakeLoad, which delivers it after a short delay. A plain value is the
 * same object call after call, while a function runs anew and can vary the reply. A member left
 * null makes its request fail, and the callback gets null.
 */
namespace Keltro.Net;

using Keltro.Net.Client;

partial class FakeHttpRequester
{
    public GameEnterResponse? LoadedGameEnterResponse { get; set; }
    /// <summary>
    /// GameSpin hands out this one object for spin after spin, so a scene that wants different
    /// results has to replace it between calls.
    /// </summary>
    public GameSpinResponse? LoadedGameSpinResponse { get; set; }
    public Func<string, SlotListResponse?>? LoadedSlotList { get; set; }
    public Func<VersionResponse?>? LoadedVersion { get; set; }
    public Func<AdminNoticeResponse?>? LoadedNotice { get; set; }
    public Func<AdminEventResponse?>? LoadedAdminEventResponse { get; set; }
    public Func<CouponResponse?>? LoadedCoupon { get; set; }
    public DealResponse? LoadedDealResponse { get; set; }
    public SeaMineResponse? LoadedSeaMine { get; set; }
    public SeaStoryResponse? LoadedSeaStory { get; set; }

    public FakeRequest<GameEnterResponse> GameEnter(Action<GameEnterResponse?>? onComplete = null) => FakeLoad(LoadedGameEnterResponse, onComplete);

    public FakeRequest<GameSpinResponse> GameSpin(Action<GameSpinResponse?>? onComplete = null) => FakeLoad(LoadedGameSpinResponse, onComplete);

    /// <summary>
    /// The function sees the order that was asked for, so a scene can prepare a list for one sort
    /// and fail another by returning null.
    /// </summary>
    public FakeRequest<SlotListResponse> SlotList(string sort, Action<SlotListResponse?>? onComplete = null) =>
        FakeLoad(LoadedSlotList?.Invoke(sort), onComplete);

    public FakeRequest<VersionResponse> Version(Action<VersionResponse?>? onComplete = null) => FakeLoad(LoadedVersion?.Invoke(), onComplete);

    public FakeRequest<AdminNoticeResponse> AdminNotice(Action<AdminNoticeResponse?>? onComplete = null) =>
        FakeLoad(LoadedNotice?.Invoke(), onComplete);

    public FakeRequest<AdminEventResponse> AdminEvent(Action<AdminEventResponse?>? onComplete = null) =>
        FakeLoad(LoadedAdminEventResponse?.Invoke(), onComplete);

    public FakeRequest<CouponResponse> Coupon(Action<CouponResponse?>? onComplete = null) => FakeLoad(LoadedCoupon?.Invoke(), onComplete);

    public FakeRequest<DealResponse> Deal(Action<DealResponse?>? onComplete = null) => FakeLoad(LoadedDealResponse, onComplete);

    public FakeRequest<SeaMineResponse> SeaMine(Action<SeaMineResponse?>? onComplete = null) => FakeLoad(LoadedSeaMine, onComplete);

    /// <summary>
    /// The seaID doesn't reach the reply: seas 1 and 2 get the same LoadedSeaStory.
    /// </summary>
    public FakeRequest<SeaStoryResponse> SeaStory(int seaID, Action<SeaStoryResponse?>? onComplete = null) => FakeLoad(LoadedSeaStory, onComplete);
}
