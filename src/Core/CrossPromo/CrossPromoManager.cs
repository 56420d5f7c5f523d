namespace Framework.Core;

/// <summary>Starts the promotion with the first loading screen. Each of them takes an open parents' gate away.</summary>
public class CrossPromoManager : BaseManager<CrossPromoManager>
{
    private RoomManager? _roomManager;

    protected override void Start() => StartRoutine(IE_FollowRooms());

    protected override void WhenDestroyed() => _roomManager?.OnLoadingScreenShow -= OnLoadingScreenShow;

    private static void OnLoadingScreenShow() => CrossPromoSystem.Instance.ParentalViewSystem.Dispose(cancel: true);

    private IEnumerator IE_FollowRooms()
    {
        while (ManagerRunner.FindManagerRunner() is null) yield return null;
        _roomManager = ManagerRunner.Find<RoomManager>();
        _roomManager?.OnLoadingScreenShow += OnLoadingScreenShow;
    }
}
