using Framework.Actions;

namespace Framework.Extensions;

// The parts of a car, such as its wheels, its paint and its dirt. They are found by their tags.
public partial class CarService
{
    /// <summary>Returns all parts of an object that hold a tag. Without an object, the list is empty.</summary>
    public static List<GameObject> FindGameObjectsByKeyTag(GameObject? parent, KeyTag keyTag) =>
        [.. (parent.OrNone()?.GetComponentsBelow<DataHolderKeyTag>(includeInactive: true) ?? [])
            .Where(holder => holder.ValueExists(keyTag)).Select(holder => holder.GameObject)];

    /// <summary>Returns all sockets in an object that have a tag. Without an object, the list is empty.</summary>
    public static List<Socket> FindSocketsByTag(GameObject? parent, SocketTag socketTag) =>
        (parent.OrNone()?.GetComponentsBelow<Socket>(includeInactive: true) ?? []).FindAll(socket => socket.HasTag(socketTag));

    /// <summary>Sets whether paint can change the colour of a car.</summary>
    public void SetActionSpriteTintEnabled(bool enable, GameObject car)
    {
        foreach (GameObject part in FindGameObjectsByKeyTag(car, paintingCarKeyTag))
        {
            if (part.GetComponent<ActionSpriteTint>() is { } tint) tint.IsEnabled = enable;
            else part.GetComponent<PolygonCollider2D>()?.IsEnabled = enable; // a part without a tint takes paint where it is touched
        }
    }

    /// <summary>
    /// Sets whether the parts of the cars in the row take paint by themselves. They don't while the child is here, because
    /// <see cref="LetPaintColour"/> colours these cars. They are saved so that they do, for the street.
    /// </summary>
    public void SetEnableAllActionSpriteTintOnCar(bool enable)
    {
        foreach (GameObject slot in carPreviewGameObjects) SetActionSpriteTintEnabled(enable, slot);
    }

    /// <summary>Gives another colour to a car in the row, whose parts then take no paint by themselves.</summary>
    public void SetColorPreviewCarByKeyTag(Color color, GameObject car)
    {
        foreach (GameObject part in FindGameObjectsByKeyTag(car, paintingCarKeyTag))
        {
            part.GetComponent<FlatLightReceiver>()?.SetOriginalColor(0, color, refresh: true);
            part.GetComponent<ActionSpriteTint>()?.IsEnabled = false;
        }
    }

    /// <summary>Lets a pot of paint that is held over a car in the row change its colour at once. The car keeps that colour.</summary>
    private void LetPaintColour(GarageVehicleTask car)
    {
        // The socket that notices paint is the one beside a colour.
        Socket? paintSocket = car.GetComponentsBelow<DataHolderColor>(includeInactive: true)
            .Select(holder => holder.GetComponent<Socket>()).FirstOrDefault(socket => socket is not null);
        WhenOffered(paintSocket, pot =>
        {
            int slot = carPreviewGameObjects.FindIndex(parent => car.Transform.IsChildOf(parent.Transform));
            if (slot < 0 || pot.GetComponent<DataHolderColor>() is not { Count: > 0 } paint) return;
            ColorPreviewCar(slot, paint.GetValue(0));
            SetProperties(PropertiesOf(slot) with { isChosen = true });
        });
    }

    /// <summary>Sets how many seconds it takes to wash a spot off a car.</summary>
    public void SetDirtySpritesAnimationDuration(float duration, GameObject? car)
    {
        foreach (GameObject spot in FindGameObjectsByKeyTag(car, dirtySpotCarKeyTag))
            spot.GetComponent<ActionSpriteTint>()?.SetDuration(duration);
    }

    /// <summary>Makes a car show what is wrong with it.</summary>
    public static void SetVehicleToShowIssues(GameObject vehicle) => SetShowsIssues(vehicle, true);

    /// <summary>Makes a car look whole, whatever is wrong with it.</summary>
    public static void SetVehicleToHideIssues(GameObject vehicle) => SetShowsIssues(vehicle, false);

    // A car holds one bool. Content shows or hides the issues whenever that changes.
    private static void SetShowsIssues(GameObject car, bool showsIssues) =>
        car.GetComponent<DataHolderBool>()?.SetValue(showsIssues, index: 0, add: false);

    private void SetWheels(GameObject car, int spriteIndex)
    {
        if (wheelSprites.ElementAtOrDefault(spriteIndex) is not { } look) return;
        foreach (GameObject wheel in FindGameObjectsByKeyTag(car, wheelKeyTag)) wheel.GetComponent<SpriteRenderer>()?.Sprite = look;
    }

    /// <summary>Damages and repairs a car so that it has exactly the given issues.</summary>
    private void SetIssues(GameObject car, List<int> issues)
    {
        GameObject? parent = FindGameObjectsByKeyTag(car, issueGameObjectKeyTag).FirstOrDefault();
        for (int issue = 0; issue < maxNumberOfIssues; issue++) FindIssue(parent, issue)?.IsActiveSelf = issues.Contains(issue);
    }

    /// <summary>Finds the object that shows an issue on a car.</summary>
    /// <param name="parent">The parent of these objects. They are in the order of the issues.</param>
    private static GameObject? FindIssue(GameObject? parent, int issue) =>
        parent.OrNone()?.Transform.Children.ElementAtOrDefault(issue)?.GameObject;
}
