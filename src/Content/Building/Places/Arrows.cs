namespace Content;

/// <summary>The round green arrows by which a child knows every way on.</summary>
public static class Arrows
{
    private const float SCALE = 0.76f;

    /// <summary>
    /// Adds an arrow, and makes this a way: a touch leads on, and so does a toy that is held over it. Ask for this once it has its
    /// touch area.
    /// </summary>
    /// <param name="look">Adds what bounces with the arrow, behind it.</param>
    /// <param name="y">How far the arrow is from the pivot.</param>
    /// <param name="turned">How far from pointing right, clockwise.</param>
    /// <param name="heldToysToo">Off where a toy may be on its way to a seat beside it.</param>
    public static T LeadsOn<T>(this Piece button, Action<Piece>? look = null, float y = 0, float turned = 0, bool heldToysToo = true)
        where T : RoomNavigator, new()
    {
        Piece circle = button.Thing("Circle");
        Piece arrow = circle.Thing("Arrow", 0, y);
        look?.Invoke(circle);
        circle.Put(Pictures.Ui.DoorCircle, 0, y).Scaled(SCALE);
        arrow.Put(Pictures.Ui.DoorArrow).Scaled(SCALE).Turned(turned);
        arrow.Own<SortingGroup>().SortingOrder = circle.Transform.ChildCount + 1;

        button.Pressed().Whooshes();
        if (heldToysToo) button.Add<Zone>();
        T navigator = button.Add<T>();
        navigator.idleCurve = AnimationCurve.Through((0, 0), (0.2f, -0.4f), (0.5f, 0), (1, 0));
        return navigator;
    }

    /// <summary>The same for a way to that place.</summary>
    /// <param name="arrivalX">Where on that place's board the view then is.</param>
    public static RoomNavigatorWithPosition LeadsTo(this Piece button, PlaceDefinition to, float arrivalX, float turned = 0)
    {
        RoomNavigatorWithPosition way = button.LeadsOn<RoomNavigatorWithPosition>(turned: turned);
        way.goToRoom = to;
        way.startLocationXPosition = to.Place.Point(arrivalX, 0).X;
        return way;
    }
}
