namespace Content;

/// <summary>Adds the round green arrows that mark every way to another place.</summary>
public static class Arrows
{
    private const float SCALE = 0.76f;

    /// <summary>
    /// Adds an arrow to this button, and makes the button lead to another place: at a touch, or when a toy is held over it. Call this once
    /// the button has its touch area.
    /// </summary>
    /// <typeparam name="T">The component that leads on. Where it leads has yet to be set.</typeparam>
    /// <param name="look">Adds pictures behind the arrow that bounce with it.</param>
    /// <param name="y">Position of the arrow, from the button's pivot.</param>
    /// <param name="turned">Degrees by which the arrow is turned clockwise from pointing right.</param>
    /// <param name="heldToysToo">False if a toy over the button may only be on its way to a seat beside it.</param>
    public static T LeadsOn<T>(this Piece button, Action<Piece>? look = null, float y = 0, float turned = 0, bool heldToysToo = true)
        where T : RoomNavigator, new()
    {
        Piece circle = button.AddGroup("Circle");
        Piece arrow = circle.AddGroup("Arrow", 0, y);
        look?.Invoke(circle);
        circle.Put(Pictures.Ui.DoorCircle, 0, y).Scaled(SCALE);
        arrow.Put(Pictures.Ui.DoorArrow).Scaled(SCALE).Turned(turned);
        arrow.GetOrAdd<SortingGroup>().SortingOrder = circle.Transform.ChildCount + 1;

        button.Pressed().PlaysTravelSound();
        if (heldToysToo) button.Add<Zone>();
        T navigator = button.Add<T>();
        navigator.idleCurve = AnimationCurve.Through((0, 0), (0.2f, -0.4f), (0.5f, 0), (1, 0)); // now and then it nods to the side
        return navigator;
    }

    /// <summary>Adds an arrow to this button, and makes the button lead to a place.</summary>
    /// <param name="arrivalX">The x in that place that the child sees first.</param>
    public static RoomNavigatorWithPosition LeadsTo(this Piece button, PlaceDefinition to, float arrivalX, float turned = 0)
    {
        RoomNavigatorWithPosition way = button.LeadsOn<RoomNavigatorWithPosition>(turned: turned);
        way.goToRoom = to;
        way.startLocationXPosition = to.Place.Point(arrivalX, 0).X;
        return way;
    }
}
