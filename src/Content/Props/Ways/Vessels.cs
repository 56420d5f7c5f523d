namespace Content.Ways;

/// <summary>What bubbles and diving bells have in common: they take whoever sits in them to another place.</summary>
internal static class Vessels
{
    /// <summary>Adds the arrow at whose touch it sets off.</summary>
    /// <param name="how">Its animation while it waits, sets off and is back.</param>
    /// <param name="arrivalX">Where on that place's board the view then is.</param>
    /// <param name="turned">How far the arrow is turned from pointing right, clockwise.</param>
    public static NavigatorWithAnimation Voyages(
        this Piece vessel, Asset<AnimatorController> how, Holder[] places, float arrowY, PlaceDefinition here, float x,
        PlaceDefinition to, float arrivalX, float turned = -90)
    {
        Animator voyage = vessel.Add<Animator>();
        voyage.Controller = how;
        Piece button = vessel.Thing("Way on", 0, arrowY).Glowing().TouchArea(0, 0, 110, 110);
        NavigatorWithAnimation way = button.LeadsOn<NavigatorWithAnimation>(turned: turned, heldToysToo: false);
        way.roomName = to.Name;
        way.roomPosition = arrivalX / to.Place.Width;
        way.travelAnimator = voyage;
        way.transferingSockets = [.. places.Select(place => place.Socket)];
        way.animationCameraPosition = here.Place.Point(x, Board.HEIGHT / 2);
        return way;
    }

    /// <summary>Whoever is let go anywhere in it finds the place, held by the head or by the feet.</summary>
    public static Holder Roomy(this Holder place, float middle = 50, float width = 120)
    {
        var zone = (BoxCollider2D)place.Zone.zoneCollider;
        Rect box = Board.Box(0, middle, width, 400);
        zone.Offset = box.Center;
        zone.Size = box.Size;
        return place;
    }

    /// <summary>Adds the point from which all who come from that place fall.</summary>
    /// <returns>What happens with each of them then.</returns>
    public static FrameworkEventTransform AddArrival(this Piece way, PlaceDefinition from, float x, float y)
    {
        RoomSpawnPoint point = way.Thing("Arrival", x, y).Add<RoomSpawnPoint>();
        point.originalRoom = from;
        point.ItemSpawned = new();
        return point.ItemSpawned;
    }
}
