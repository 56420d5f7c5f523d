namespace Framework.Custom;

/// <summary>The map in the street. When the child chooses a game, the view glides to that game's door.</summary>
public sealed class TownMap : StreetsMap
{
    private const float GLIDE_SECONDS = 1.5f;

    public override void DestinationMarker_OnClick(string bundleId)
    {
        base.DestinationMarker_OnClick(bundleId);
        if (appNavigationController.OrNone() is { } door && door.BundleId == bundleId)
            ManagerRunner.Find<RoomManager>()?.GameCameraController.TweenCamera(door.Transform.X, sendEvents: true, GLIDE_SECONDS);
    }
}
