using Framework.Extensions;

namespace Framework.Core;

/// <summary>
/// Tells whether a thing is hidden: a finger would miss the thing, as too little of it shows beside what lies before it. Things that come
/// to lie somewhere by themselves go on to where they aren't hidden.
/// </summary>
internal static class HiddenThings
{
    // A thing is hidden if a smaller share than these is free of what one sees of it.
    private const float EASY_TO_HIT = 0.25f;
    private const float EASY_TO_HIT_IN_HOLDER = 0.32f; // more, as a press beside the thing gets the parts of the furniture around it
    private const float JUST_POSSIBLE = 0.01f;

    private static readonly float[] _sharesOfBox = [0.1f, 0.3f, 0.5f, 0.7f, 0.9f];

    /// <summary>Whether a thing is hidden where it is now.</summary>
    public static bool IsHidden(this Draggable thing) =>
        FindFreeShare(thing, thing.sortingGroup, way: default, cover => IsFixed(cover) || StaysBefore(thing, cover)) < EASY_TO_HIT;

    /// <summary>Whether a thing would be hidden once it stands on a surface.</summary>
    /// <param name="aside">How far to the right of its present x the thing would stand, in units.</param>
    public static bool WouldBeHiddenOn(this Draggable thing, PlacementCollider surface, float aside = 0)
    {
        var way = new Vector2(aside, surface.Top - thing.GetLowestPoint);
        return FindFreeShare(thing, surface.GetComponent<SortingGroup>(), way, MayHide) < EASY_TO_HIT;

        // What is on the surface already hides nothing, for the latest to come is drawn in front.
        bool MayHide(Component cover) => IsFixed(cover) || (StaysBefore(thing, cover) && !cover.IsChildOf(surface));
    }

    /// <summary>
    /// Whether a thing would be hidden in a socket, or in the hand of somebody. Other people who stand before that don't count: a child has
    /// put them there, and knows what is behind them.
    /// </summary>
    /// <param name="holder">The socket, or who has the hand.</param>
    /// <param name="way">The way from where the thing is now to where it would be.</param>
    public static bool WouldBeHiddenIn(this Draggable thing, Component holder, Vector2 way) =>
        FindFreeShare(thing, holder.GetComponent<SortingGroup>(), way, IsFixed) < EASY_TO_HIT_IN_HOLDER;

    /// <summary>
    /// Whether a thing is hidden by one piece of furniture, person or toy alone. People who ride in the furniture don't count.
    /// </summary>
    public static bool IsBehind(this Draggable thing, Component whole) => FindFreeShare(
        thing, thing.sortingGroup, way: default, cover => IsFixed(cover) == IsFixed(whole) && cover.IsChildOf(whole)) < EASY_TO_HIT;

    /// <summary>Whether a thing lies where no finger will ever get it, unless the thing is moved.</summary>
    public static bool IsLost(this Draggable thing)
    {
        if (thing.IsInHand || thing.draggableRigidbody2D.OrNone() is not { IsSimulated: true }) return false;
        return thing.Surface is { } surface && FindFreeShare(
            thing, thing.sortingGroup, way: default, cover => IsFixed(cover) && IsThereForGood(cover, surface)) < JUST_POSSIBLE;
    }

    /// <summary>Finds the part of a thing that has to be seen. Of a person that is the face, and not only the legs.</summary>
    public static Bounds PartToShow(Draggable thing) =>
        thing.GetComponent<CharacterController>()?.Eyes?.Bounds ?? thing.draggableCollider.Bounds;

    /// <summary>Whether a part belongs to furniture or scenery, and not to anything that a finger can carry.</summary>
    private static bool IsFixed(Component cover) => cover.GetComponentAbove<Draggable>() is null;

    /// <summary>
    /// Whether a person, a pet or a toy will stay before a thing, and isn't just passing by. People don't mind that: they had better stand
    /// behind others than before them.
    /// </summary>
    private static bool StaysBefore(Draggable thing, Component cover) =>
        !thing.IsPerson && !cover.IsChildOf(thing) &&
        cover.GetComponentsAbove<Draggable>().TrueForAll(static each => each is { IsInHand: false, IsFalling: false });

    /// <summary>
    /// Whether furniture or scenery will always be before what lies on a surface. A vehicle drives off, and what stands behind the door of
    /// its own cupboard is only put away.
    /// </summary>
    private static bool IsThereForGood(Component cover, PlacementCollider surface)
    {
        if (cover.GetComponentAbove<IStopsInStreet>() is not null) return false;
        return WholeFurniture.Of(surface) is not { } cupboard || WholeFurniture.Of(cover) != cupboard;
    }

    /// <summary>Finds the share of a thing that a finger could take at some position, of all that one sees of the thing.</summary>
    /// <param name="depth">What the thing is drawn with at that position: what is drawn later may hide it.</param>
    /// <param name="way">The way from where the thing is now to that position.</param>
    /// <param name="mayHide">Whether something that is before the thing counts.</param>
    /// <returns>A share from 0 to 1. It is 1 for what no finger is to take.</returns>
    private static float FindFreeShare(Draggable thing, SortingGroup? depth, Vector2 way, Predicate<Component> mayHide)
    {
        if (thing.draggableCollider == null || depth == null) return 1;
        if (thing.GetCurrentRoom is not { } room || ManagerRunner.Find<InputManager>() is not { } input) return 1;

        // A room may reach further than this game shows it. What lies out there is for a child who plays the other game.
        Vector2 position = thing.Transform.PositionXY + way with { Y = 0 };
        if ((position.X < room.LeftLimit || position.X > room.RightLimit) && !room.Shows(position)) return 1;

        Bounds box = PartToShow(thing);
        bool isInvisible = box.Size.X <= 0; // as a present that waits to be given
        if (isInvisible) return 1;

        var before = new ThingsBefore(box, depth, way, input, mayHide);
        Vector2[] spots = [.. from y in _sharesOfBox from x in _sharesOfBox select box.Min.XY() + box.Size.XY() * new Vector2(x, y)];
        Vector2[] free = Array.FindAll(spots, spot => room.Shows(spot + way) && !before.Hides(spot));
        if (free.Length == 0) return 0;
        if (free.Length == spots.Length) return 1; // without a look at the thing: if it was never shown, it has to be painted for that

        // Only those spots count at which one sees the thing. The corners around a slanting one are clear.
        var look = new Sight(thing, box);
        int seen = spots.Count(look.IsSeenAt);
        return seen > 0 ? free.Count(look.IsSeenAt) / (float)seen : free.Length / (float)spots.Length;
    }
}
