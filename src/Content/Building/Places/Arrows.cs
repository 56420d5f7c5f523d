namespace Content;

/// <summary>Adds the round green arrows that mark every way to another place.</summary>
public static class Arrows
{
    private const float SCALE = 0.76f;

    /// <summary>
    /// Adds an arrow to this button, and makes the button lead to another place at a touch, or when something is held over it. Set the
    /// button's touch area before this call, which otherwise makes one of the pictures. <see cref="LeadsTo"/> is simpler for a known place.
    /// </summary>
    /// <typeparam name="T">The component that opens the other place. The caller sets which place that is.</typeparam>
    /// <param name="look">Adds pictures behind the arrow, which bounce with it.</param>
    /// <param name="y">Position of the arrow, from the button's pivot.</param>
    /// <param name="turned">Degrees by which the arrow is turned clockwise from pointing right.</param>
    /// <param name="heldToysToo">
    /// Whether the button also answers what is held over it. Set this to false beside a seat, or whoever is put on the seat would be taken
    /// along.
    /// </param>
    public static T NavigatesBy<T>(this Piece button, Action<Piece>? look = null, float y = 0, float turned = 0, bool heldToysToo = true)
        where T : RoomNavigator, new()
    {
        // The component moves the button's first child, and stretches the first child of that. So the arrow is added before the pictures
        // that it lies on, and is put in front of them afterwards.
        Piece circle = button.AddGroup("Circle");
        Piece arrow = circle.AddGroup("Arrow", 0, y);
        look?.Invoke(circle);
        circle.Put(Pictures.Ui.DoorCircle, 0, y).Scaled(SCALE);
        arrow.Put(Pictures.Ui.DoorArrow).Scaled(SCALE).Turned(turned);
        arrow.GetOrAdd<SortingGroup>().SortingOrder = circle.Transform.ChildCount + 1;

        button.Pressed().PlaysTravelSound();
        if (heldToysToo) button.Add<Zone>();
        T navigator = button.Add<T>();

        // While the button waits, it nods a little to the right, and then rests for half of the time. The first number of each pair is a
        // share of that time. The second is a share of the usual way, which leads to the left.
        navigator.idleCurve = AnimationCurve.Through((0, 0), (0.2f, -0.4f), (0.5f, 0), (1, 0));
        return navigator;
    }

    /// <summary>Adds an arrow to this button, and makes the button lead to a place.</summary>
    /// <param name="arrivalX">The x in that place that the child sees first.</param>
    public static RoomNavigatorWithPosition LeadsTo(this Piece button, PlaceDefinition to, float arrivalX, float turned = 0)
    {
        RoomNavigatorWithPosition way = button.NavigatesBy<RoomNavigatorWithPosition>(turned: turned);
        way.goToRoom = to;
        way.startLocationXPosition = to.Place.WorldX(arrivalX);
        return way;
    }
}
