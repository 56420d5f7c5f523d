namespace Framework.Custom;

/// <summary>The map in the street: its marker shows the child the way to that game's door.</summary>
public sealed class TownMap : StreetsMap
{
    private const float LOOKS_ROUND_FOR = 1.5f; // seconds

    private MenuManager? _menus;

    protected override void Start()
    {
        base.Start();
        _menus = managerRunner?.GetManager<MenuManager>();
        quitButton?.Clicked.AddListener(BringBackMenus);
    }

    // By now the menus of play are back.
    protected override void WhenPaused(bool isPaused)
    {
        if (!isPaused && GetRequiredComponent<Canvas>().IsEnabled) _menus?.ChangeToDisabled();
    }

    // They would lie on the map, and the strip of people below it.
    public override void OpenClickable_onPointerTap(UpInputData tap)
    {
        _menus?.ChangeToDisabled();
        base.OpenClickable_onPointerTap(tap);
    }

    public override void DestinationMarker_OnClick(string bundleId)
    {
        base.DestinationMarker_OnClick(bundleId);
        BringBackMenus();
        if (appNavigationController.OrNone() is { } door && door.BundleId == bundleId)
            ManagerRunner.Find<RoomManager>()?.GameCameraController.TweenCamera(door.Transform.X, sendEvents: true, LOOKS_ROUND_FOR);
    }

    private void BringBackMenus() => _menus?.ChangeToGamePlay();
}
