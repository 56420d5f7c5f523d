namespace Framework.Custom;

/// <summary>The map in the street: its marker shows the child the way to that game's door.</summary>
public sealed class TownMap : StreetsMap
{
    private const float LOOKS_ROUND_FOR = 1.5f; // seconds

    public override void DestinationMarker_OnClick(string bundleId)
    {
        base.DestinationMarker_OnClick(bundleId);
        if (appNavigationController.OrNone() is { } door && door.BundleId == bundleId)
            ManagerRunner.Find<RoomManager>()?.GameCameraController.TweenCamera(door.Transform.X, sendEvents: true, LOOKS_ROUND_FOR);
    }
}
