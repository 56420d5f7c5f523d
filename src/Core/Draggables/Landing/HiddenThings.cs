using Framework.Extensions;

namespace Framework.Core;

/// <summary>
/// Tells whether a thing is hidden: a finger would miss the thing, because too little of it shows beside what is drawn in front of it.
/// Things that come to lie somewhere by themselves go on to where they aren't hidden.
/// </summary>
/// <remarks>
/// The questions differ in what may hide the thing:
/// <list type="bullet">
/// <item><see cref="IsHidden"/>: furniture and scenery, and people and toys that stay where they are;</item>
/// <item><see cref="WouldBeHiddenOn"/>: the same, except for people and toys on the surface itself;</item>
/// <item><see cref="WouldBeHiddenIn"/>: furniture and scenery alone;</item>
/// <item><see cref="IsHiddenBy"/>: a single piece of furniture, person or toy;</item>
/// <item><see cref="IsLost"/>: furniture and scenery that never give the thing free.</item>
/// </list>
/// </remarks>
internal static class HiddenThings
{
    // A thing is hidden if a finger can touch less than this share of what is seen of it.
    private const float MIN_FREE_SHARE = 0.25f;
    private const float MIN_FREE_SHARE_IN_HOLDER = 0.32f; // more, because a finger that misses the thing touches the furniture around it
    private const float MIN_FREE_SHARE_TO_BE_IN_REACH = 0.01f;

    // The spots of a thing at which it is looked for, as shares of its width and height.
    private static readonly float[] _sharesOfBox = [0.1f, 0.3f, 0.5f, 0.7f, 0.9f];

    /// <summary>Whether a thing is hidden where it is now.</summary>
    public static bool IsHidden(this Draggable thing) =>
        FindFreeShareHere(thing, cover => IsFixed(cover) || StaysInFront(thing, cover)) < MIN_FREE_SHARE;

    /// <summary>Whether a thing would be hidden once it stands on a surface.</summary>
    /// <param name="aside">How far to the right of its present x the thing would stand, in units.</param>
    public static bool WouldBeHiddenOn(this Draggable thing, PlacementCollider surface, float aside = 0)
    {
        var offset = new Vector2(aside, surface.Top - thing.FootY);
        return FindFreeShare(thing, surface.GetComponent<SortingGroup>(), offset, MayHide) < MIN_FREE_SHARE;

        // What is on the surface already hides nothing, because the latest to come is drawn in front.
        bool MayHide(Component cover) => IsFixed(cover) || (StaysInFront(thing, cover) && !cover.IsChildOf(surface));
    }

    /// <summary>
    /// Whether a thing would be hidden in a socket, or in the hand of somebody. Other people in front of that don't count: a child has put
    /// them there, and knows what is behind them.
    /// </summary>
    /// <param name="holder">The socket, or who has the hand.</param>
    /// <param name="offset">How far the thing would move from where it is now.</param>
    public static bool WouldBeHiddenIn(this Draggable thing, Component holder, Vector2 offset) =>
        FindFreeShare(thing, holder.GetComponent<SortingGroup>(), offset, IsFixed) < MIN_FREE_SHARE_IN_HOLDER;

    /// <summary>
    /// Whether a thing is hidden by one piece of furniture, person or toy alone. People who ride in the furniture don't count.
    /// </summary>
    public static bool IsHiddenBy(this Draggable thing, Component whole)
    {
        bool isFurniture = IsFixed(whole);
        return FindFreeShareHere(thing, cover => cover.IsChildOf(whole) && !RidesIn(cover)) < MIN_FREE_SHARE;

        bool RidesIn(Component cover) => isFurniture && !IsFixed(cover);
    }

    /// <summary>Whether a thing lies where no finger will ever get it, unless the thing is moved.</summary>
    public static bool IsLost(this Draggable thing)
    {
        if (thing.IsInHand || thing.draggableRigidbody2D.OrNone() is not { IsSimulated: true }) return false;
        if (thing.Surface is not { } surface) return false;
        return FindFreeShareHere(thing, cover => IsFixed(cover) && IsThereForGood(cover, surface)) < MIN_FREE_SHARE_TO_BE_IN_REACH;
    }

    /// <summary>Finds the part of a thing that has to be seen. Of a person that is the face, and not only the legs.</summary>
    public static Bounds PartToShow(Draggable thing) =>
        thing.GetComponent<CharacterController>()?.Eyes?.Bounds ?? thing.draggableCollider.Bounds;

    /// <summary>Whether a part belongs to furniture or scenery, and not to anything that a finger can carry.</summary>
    private static bool IsFixed(Component cover) => cover.GetComponentAbove<Draggable>() is null;

    /// <summary>
    /// Whether a person, a pet or a toy will stay in front of a thing, and isn't just passing by. If the thing is a person, this never
    /// counts: people may come to stand behind others, which is better than in front of them.
    /// </summary>
    private static bool StaysInFront(Draggable thing, Component cover) =>
        !thing.IsPerson && !cover.IsChildOf(thing) &&
        cover.GetComponentsAbove<Draggable>().TrueForAll(static each => each is { IsInHand: false, IsFalling: false });

    /// <summary>
    /// Whether furniture or scenery will always be in front of what lies on a surface. A vehicle drives off, and what stands behind the
    /// door of its own cupboard is only put away.
    /// </summary>
    private static bool IsThereForGood(Component cover, PlacementCollider surface)
    {
        if (cover.GetComponentAbove<IStopsInStreet>() is not null) return false;
        return WholeFurniture.Of(surface) is not { } cupboard || WholeFurniture.Of(cover) != cupboard;
    }

    /// <inheritdoc cref="FindFreeShare"/>
    private static float FindFreeShareHere(Draggable thing, Predicate<Component> mayHide) =>
        FindFreeShare(thing, thing.sortingGroup, offset: default, mayHide);

    /// <summary>Finds the share of a thing that a finger could touch, of all that is seen of the thing.</summary>
    /// <param name="drawnWith">The group with which the thing would be drawn: what is drawn in front of that may hide it.</param>
    /// <param name="offset">How far the thing would move from where it is now.</param>
    /// <param name="mayHide">Whether something in front of the thing counts.</param>
    /// <returns>A share from 0 to 1. It is 1 for what no finger is to touch.</returns>
    private static float FindFreeShare(Draggable thing, SortingGroup? drawnWith, Vector2 offset, Predicate<Component> mayHide)
    {
        if (thing.draggableCollider == null || drawnWith == null) return 1;
        if (thing.GetCurrentRoom is not { } room || ManagerRunner.Find<InputManager>() is not { } input) return 1;
        if (IsOnlyInOtherGame(room, new Vector2(thing.Transform.X + offset.X, thing.Transform.Y))) return 1;

        Bounds box = PartToShow(thing);
        bool isInvisible = box.Size.X <= 0; // such as a present that waits to be given
        if (isInvisible) return 1;

        var inFront = new ThingsInFront(box, drawnWith, offset, input, mayHide);
        Vector2[] spots = FindSpotsOn(box);
        Vector2[] free = Array.FindAll(spots, spot => room.Shows(spot + offset) && !inFront.Hides(spot));
        if (free.Length == 0) return 0;
        if (free.Length == spots.Length) return 1; // the next step would give the same, but may first have to draw the thing's pictures
        return FindSeenShare(thing, box, free, spots);
    }

    /// <summary>
    /// Whether a point is beyond the ends of the room, as this game shows it. The other game of the family may show more of the room, and
    /// what lies there is for whoever plays that game.
    /// </summary>
    private static bool IsOnlyInOtherGame(Room room, Vector2 point) =>
        (point.X < room.LeftLimit || point.X > room.RightLimit) && !room.Shows(point);

    private static Vector2[] FindSpotsOn(Bounds box) =>
        [.. from y in _sharesOfBox from x in _sharesOfBox select box.Min.XY() + box.Size.XY() * new Vector2(x, y)];

    /// <summary>
    /// Finds the share of free spots among those at which the thing is seen. The corners around a slanting thing, for example, are clear.
    /// </summary>
    private static float FindSeenShare(Draggable thing, Bounds box, Vector2[] free, Vector2[] all)
    {
        var sight = new Sight(thing, box);
        int seen = all.Count(sight.IsSeenAt);
        bool isThinnerThanSpots = seen == 0; // the thing is seen only between the spots, so they all count
        return isThinnerThanSpots ? free.Length / (float)all.Length : free.Count(sight.IsSeenAt) / (float)seen;
    }
}
