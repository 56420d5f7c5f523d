using Framework.Actions;

namespace Framework.Extensions;

// The parts of a car, found by the tags that they hold.
public partial class CarService
{
    /// <summary>Every object below the parent that holds the tag; none without a parent.</summary>
    public static List<GameObject> FindGameObjectsByKeyTag(GameObject? parent, KeyTag keyTag) =>
        [.. (parent.OrNone()?.GetComponentsBelow<DataHolderKeyTag>(includeInactive: true) ?? [])
            .Where(holder => holder.ValueExists(keyTag)).Select(holder => holder.GameObject)];

    public static List<Socket> FindSocketsByTag(GameObject? parent, SocketTag socketTag) =>
        (parent.OrNone()?.GetComponentsBelow<Socket>(includeInactive: true) ?? []).FindAll(socket => socket.HasTag(socketTag));

    /// <summary>Whether the car takes paint.</summary>
    public void SetActionSpriteTintEnabled(bool enable, GameObject car)
    {
        foreach (GameObject part in FindGameObjectsByKeyTag(car, paintingCarKeyTag))
        {
            if (part.GetComponent<ActionSpriteTint>() is { } tint) tint.IsEnabled = enable;
            else part.GetComponent<PolygonCollider2D>()?.IsEnabled = enable;
        }
    }

    public void SetEnableAllActionSpriteTintOnCar(bool enable)
    {
        foreach (GameObject place in carPreviewGameObjects) SetActionSpriteTintEnabled(enable, place);
    }

    public void SetColorPreviewCarByKeyTag(Color color, GameObject car)
    {
        foreach (GameObject part in FindGameObjectsByKeyTag(car, paintingCarKeyTag))
        {
            part.GetComponent<FlatLightReceiver>()?.SetOriginalColor(0, color, refresh: true);
            part.GetComponent<ActionSpriteTint>()?.IsEnabled = false;
        }
    }

    // In the yard a pot of paint colours a car at once, and for good.
    private void TakesPaintInYard(GarageVehicleTask car)
    {
        Socket? coat = car.GetComponentsBelow<DataHolderColor>(includeInactive: true)
            .Select(holder => holder.GetComponent<Socket>()).FirstOrDefault(place => place is not null);
        WhenOffered(coat, pot =>
        {
            int slot = carPreviewGameObjects.FindIndex(place => car.Transform.IsChildOf(place.Transform));
            if (slot < 0 || pot.GetComponent<DataHolderColor>() is not { Count: > 0 } paint) return;
            ColorPreviewCar(slot, paint.GetValue(0));
            SetProperties(PropertiesOf(slot) with { isChosen = true });
        });
    }

    /// <summary>How long it takes from now on until a spot is washed off.</summary>
    public void SetDirtySpritesAnimationDuration(float duration, GameObject? car)
    {
        foreach (GameObject spot in FindGameObjectsByKeyTag(car, dirtySpotCarKeyTag))
            spot.GetComponent<ActionSpriteTint>()?.SetDuration(duration);
    }

    public static void SetVehicleToShowIssues(GameObject vehicle) =>
        vehicle.GetComponent<DataHolderBool>()?.SetValue(true, 0, add: false);

    public static void SetVehicleToHideIssues(GameObject vehicle) =>
        vehicle.GetComponent<DataHolderBool>()?.SetValue(false, 0, add: false);

    private void SetWheels(GameObject car, int spriteIndex)
    {
        if (wheelSprites.ElementAtOrDefault(spriteIndex) is not { } look) return;
        foreach (GameObject wheel in FindGameObjectsByKeyTag(car, wheelKeyTag)) wheel.GetComponent<SpriteRenderer>()?.Sprite = look;
    }

    private void SetIssues(GameObject car, List<int> issues)
    {
        GameObject? parent = FindGameObjectsByKeyTag(car, issueGameObjectKeyTag).FirstOrDefault();
        for (int issue = 0; issue < maxNumberOfIssues; issue++) FindIssue(parent, issue)?.IsActiveSelf = issues.Contains(issue);
    }

    // The first of all that is there is the parent itself.
    private static GameObject? FindIssue(GameObject? parent, int issue) =>
        parent.OrNone()?.GetComponentsBelow<Transform>(includeInactive: true).ElementAtOrDefault(issue + 1)?.GameObject;
}
