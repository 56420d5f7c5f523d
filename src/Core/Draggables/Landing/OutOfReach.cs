using Framework.Extensions;

namespace Framework.Core;

/// <summary>
/// Tells whether a finger would miss a thing at some place, because too little of it shows beside what lies before it there. Whatever comes
/// to lie somewhere by itself is asked about, and goes on to where a finger gets it.
/// </summary>
internal static class OutOfReach
{
    // The shares of what one sees of a thing that have to be free.
    private const float EASY_TO_HIT = 0.25f;
    private const float JUST_POSSIBLE = 0.01f;
    private const float EASY_TO_HIT_IN_HOLDER = 0.32f; // more, as a press beside the thing gets the parts of the furniture around it

    private static readonly float[] _sharesOfBox = [0.1f, 0.3f, 0.5f, 0.7f, 0.9f];

    /// <summary>Whether a finger would miss a thing where it is now.</summary>
    public static bool IsOutOfReach(this Draggable thing) =>
        IsMissed(thing, thing.sortingGroup, default, EASY_TO_HIT, cover => IsFixed(cover) || Hides(cover, thing));

    /// <summary>Whether a finger would miss a thing once it has moved onto a surface.</summary>
    /// <param name="way">The way from where the thing is now to where it will be.</param>
    public static bool WouldBeOutOfReach(this Draggable thing, PlacementCollider surface, Vector2 way)
    {
        return IsMissed(thing, surface.GetComponent<SortingGroup>(), way, EASY_TO_HIT, MayHide);

        // What is on the surface already hides nothing, for the latest to come is drawn in front.
        bool MayHide(Component cover) => IsFixed(cover) || (Hides(cover, thing) && !cover.IsChildOf(surface));
    }

    /// <summary>
    /// Whether a finger would miss a thing once it has moved into a holder, or to somebody who has it then. Whoever stands before the
    /// holder doesn't count: a child has put them there, and knows what is behind them.
    /// </summary>
    /// <param name="way">The way from where the thing is now to where it will be.</param>
    public static bool WouldBeOutOfReach(this Draggable thing, Component holder, Vector2 way) =>
        IsMissed(thing, holder.GetComponent<SortingGroup>(), way, EASY_TO_HIT_IN_HOLDER, IsFixed);

    /// <summary>
    /// Whether one piece of furniture, person or toy alone makes a finger miss a thing. Whoever rides in the furniture doesn't count.
    /// </summary>
    public static bool IsBehind(this Draggable thing, Component whole) =>
        IsMissed(thing, thing.sortingGroup, default, EASY_TO_HIT, cover => IsFixed(cover) == IsFixed(whole) && cover.IsChildOf(whole));

    /// <summary>Whether a thing lies hidden where no finger will ever get it, unless it is moved.</summary>
    public static bool IsLost(this Draggable thing)
    {
        if (thing.IsInHand || thing.draggableRigidbody2D.OrNone() is not { IsSimulated: true }) return false;
        return thing.Surface is { } surface && IsMissed(thing, thing.sortingGroup, default, JUST_POSSIBLE,
            cover => IsFixed(cover) && IsThereForGood(cover, surface), ownFurnitureHides: false);
    }

    /// <summary>Finds the part of a thing that has to be seen. Of a person that is the face, and not only the legs.</summary>
    public static Bounds PartToShow(Draggable thing) =>
        thing.GetComponent<CharacterController>()?.Eyes?.Bounds ?? thing.draggableCollider.Bounds;

    /// <summary>
    /// Finds the whole piece of furniture to which a part belongs, which is drawn as one. Of a floor, that is a single strip.
    /// </summary>
    public static SortingGroup? WholeOf(Component part)
    {
        using var groups = new Scratch<SortingGroup>();
        return part.GetComponentsAbove(groups.List).LastOrDefault();
    }

    /// <summary>Finds the opaque pictures of a piece of furniture at a point, without those of what lies or stands on it.</summary>
    /// <param name="part">Any part of the furniture.</param>
    public static IEnumerable<SpriteRenderer> FindPicturesAt(Vector2 point, Component part) =>
        (WholeOf(part)?.GetComponentsBelow<SpriteRenderer>() ?? []).Where(picture =>
            picture.IsOpaqueAt(point) && picture.GetComponentAbove<Draggable>() == part.GetComponentAbove<Draggable>());

    /// <summary>Whether a part belongs to furniture or scenery, and not to anything that a finger can carry.</summary>
    private static bool IsFixed(Component cover) => cover.GetComponentAbove<Draggable>() is null;

    /// <summary>
    /// Whether a person, a pet or a toy hides a thing for longer than it takes to pass by. Nothing hides people in this sense: they had
    /// better stand behind others than before them.
    /// </summary>
    private static bool Hides(Component cover, Draggable thing) =>
        !thing.IsPerson && !cover.IsChildOf(thing) &&
        cover.GetComponentsAbove<Draggable>().TrueForAll(static each => each is { IsInHand: false, IsFalling: false });

    /// <summary>
    /// Whether something will always be before what lies on a surface. A vehicle drives off, and what stands behind the door of its own
    /// cupboard is only put away.
    /// </summary>
    private static bool IsThereForGood(Component cover, PlacementCollider surface)
    {
        if (cover.GetComponentAbove<IStopsInStreet>() is not null) return false;
        return WholeOf(surface) is not { } cupboard || WholeOf(cover) != cupboard;
    }

    /// <summary>Whether a finger would miss a thing at some place.</summary>
    /// <param name="depth">What the thing is drawn with at that place: whatever is drawn later may hide it.</param>
    /// <param name="way">The way from where the thing is now to that place.</param>
    /// <param name="enough">The share of what one sees of the thing that has to be free.</param>
    /// <param name="mayHide">Whether something that is before the thing counts.</param>
    /// <param name="ownFurnitureHides">Whether all pictures count that the furniture around the thing has before it.</param>
    private static bool IsMissed(
        Draggable thing, SortingGroup? depth, Vector2 way, float enough, Predicate<Component> mayHide, bool ownFurnitureHides = true)
    {
        if (thing.draggableCollider == null || depth == null) return false;
        if (thing.GetCurrentRoom is not { } room || ManagerRunner.Find<InputManager>() is not { } input) return false;

        // A room may reach further than this game shows it. What lies out there is for a child who plays the other game.
        Vector2 place = thing.Transform.PositionXY + way with { Y = 0 };
        if ((place.X < room.LeftLimit || place.X > room.RightLimit) && !room.Shows(place)) return false;

        Bounds box = PartToShow(thing);
        bool isInvisible = box.Size.X <= 0; // as a present that waits to be given
        if (isInvisible) return false;

        var foreground = new ThingsBefore(box, depth, way, input, mayHide, ownFurnitureHides);
        Vector2[] spots = [.. from y in _sharesOfBox from x in _sharesOfBox select box.Min.XY() + box.Size.XY() * new Vector2(x, y)];
        Vector2[] free = Array.FindAll(spots, spot => room.Shows(spot + way) && !foreground.Hides(spot));
        if (free.Length == 0) return true;
        if (free.Length == spots.Length) return false; // without a look at the thing: if it was never shown, it has to be painted for that

        // Only those spots count at which one sees the thing. The corners around a slanting one are clear.
        var look = new Sight(thing, box);
        int seen = spots.Count(look.IsSeenAt);
        return seen > 0 ? free.Count(look.IsSeenAt) < enough * seen : free.Length < enough * spots.Length;
    }
}
