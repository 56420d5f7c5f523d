using Framework.Extensions;

namespace Framework.Core;

/// <summary>
/// Tells whether a finger would miss a thing at some spot: whether too little of it shows beside what lies before it there. Whatever
/// comes to lie somewhere by itself is asked, and goes on to where it isn't so.
/// </summary>
internal static class OutOfReach
{
    // Of what one sees of it.
    private const float EASY_TO_HIT = 0.25f;
    private const float JUST_POSSIBLE = 0.01f;
    private const float AMONG_PARTS = 0.32f; // in a holder, where a press beside the furniture's parts gets those

    private static readonly float[] _across = [0.1f, 0.3f, 0.5f, 0.7f, 0.9f];

    /// <summary>Whether it is so where it is, as all stands now.</summary>
    public static bool IsOutOfReach(this Draggable thing) =>
        IsMissed(thing, thing.sortingGroup, default, EASY_TO_HIT, cover => IsFixed(cover) || Hides(cover, thing));

    /// <summary>Whether it would be once it has moved so far, onto that surface.</summary>
    public static bool WouldBeOutOfReach(this Draggable thing, PlacementCollider surface, Vector2 way) =>
        IsMissed(thing, surface.GetComponent<SortingGroup>(), way, EASY_TO_HIT,
            cover => IsFixed(cover) || (Hides(cover, thing) && !cover.IsChildOf(surface))); // of those there the last is in front

    /// <summary>
    /// The same in a holder, or on somebody. Who stands before furniture hides nothing in it: a child has put it there, and knows.
    /// </summary>
    public static bool WouldBeOutOfReach(this Draggable thing, Component holder, Vector2 way) =>
        IsMissed(thing, holder.GetComponent<SortingGroup>(), way, AMONG_PARTS, IsFixed);

    /// <summary>Whether it would be in reach but for that one. Who rides in furniture is no part of that.</summary>
    public static bool IsBehind(this Draggable thing, Component whole) =>
        IsMissed(thing, thing.sortingGroup, default, EASY_TO_HIT, cover => IsFixed(cover) == IsFixed(whole) && cover.IsChildOf(whole));

    /// <summary>Whether it lies there for good.</summary>
    public static bool IsLost(this Draggable thing) =>
        !thing.IsInHand && thing.draggableRigidbody2D.OrNone() is { IsSimulated: true } &&
        thing.Surface is { } surface &&
        IsMissed(thing, thing.sortingGroup, default, JUST_POSSIBLE,
            cover => IsFixed(cover) && IsThereForGood(cover, surface), byItsOwn: false);

    /// <summary>What is to be seen of it. Of somebody that is the face, and not only the legs.</summary>
    public static Bounds WhatMatters(Draggable thing) =>
        thing.GetComponent<CharacterController>()?.Face?.Bounds ?? thing.draggableCollider.Bounds;

    /// <summary>The piece of furniture that it is a part of, which is drawn as one. Of a floor, that is one of its lines.</summary>
    public static SortingGroup? WholeOf(Component part)
    {
        using var groups = new Scratch<SortingGroup>();
        return part.GetComponentsAbove(groups.List).LastOrDefault();
    }

    /// <summary>Those of its furniture that nothing shows through there, without what lies or stands on it.</summary>
    public static IEnumerable<SpriteRenderer> FindPicturesAt(Vector2 point, Component part) =>
        (WholeOf(part)?.GetComponentsBelow<SpriteRenderer>() ?? []).Where(picture =>
            picture.IsOpaqueAt(point) && picture.GetComponentAbove<Draggable>() == part.GetComponentAbove<Draggable>());

    private static bool IsFixed(Component cover) => cover.GetComponentAbove<Draggable>() is null;

    // People, pets and toys, but for what is just passing. People rather stand behind others than before them.
    private static bool Hides(Component cover, Draggable thing) =>
        thing.GameObject.Layer != LayerTable.CHARACTER_INTERACTIVE && !cover.IsChildOf(thing) &&
        cover.GetComponentsAbove<Draggable>().TrueForAll(static each => each is { IsInHand: false, IsFalling: false });

    // A vehicle drives off, and what stands behind the door of its own cupboard is only put away.
    private static bool IsThereForGood(Component cover, PlacementCollider surface) =>
        cover.GetComponentAbove<IStopsInStreet>() is null &&
        (WholeOf(surface) is not { } cupboard || WholeOf(cover) != cupboard);

    /// <param name="byItsOwn">Whether the furniture that it is on may hide it.</param>
    private static bool IsMissed(
        Draggable thing, SortingGroup? depth, Vector2 way, float enough, Predicate<Component> counts, bool byItsOwn = true)
    {
        if (thing.draggableCollider == null || depth == null) return false;
        if (thing.GetCurrentRoom is not { } room || ManagerRunner.Find<InputManager>() is not { } input) return false;

        // Rooms may reach further than this app shows them: what lies out there is not for this child.
        Vector2 at = thing.Transform.PositionXY + way with { Y = 0 };
        if ((at.X < room.LeftLimit || at.X > room.RightLimit) && !room.Shows(at)) return false;

        Bounds box = WhatMatters(thing);
        if (box.Size.X <= 0) return false; // a present that waits to be given

        Cover[] covers = FindCovers(box, way, depth, input, counts);
        SpriteRenderer[]? front = byItsOwn ? null : []; // looked for only where nothing else covers it, as a shut door does
        Vector2[] spots = [.. from y in _across from x in _across select box.Min.XY() + box.Size.XY() * new Vector2(x, y)];
        Vector2[] free = Array.FindAll(spots, IsFree);
        if (free.Length == 0 || free.Length == spots.Length) // first, for a thing that was never shown is painted to be looked at
            return free.Length == 0;

        var look = new Sight(thing, box);
        Vector2[] seen = Array.FindAll(spots, look.IsSeenAt); // of a slanting thing, the corners are clear
        return seen.Length > 0 ? free.Count(look.IsSeenAt) < enough * seen.Length : free.Length < enough * spots.Length;

        // Loops, as it is asked for each spot of all that lies in furniture when a place is first built.
        bool IsFree(Vector2 spot)
        {
            Vector2 finger = spot + way;
            if (!room.Shows(finger)) return false;
            foreach (Cover cover in covers)
            {
                if (cover.IsPassed(spot, finger) || IsTakenBy(cover, finger)) return false;
            }
            foreach (SpriteRenderer picture in front ??= FindFront(box with { Center = box.Center + way.WithZ(0) }, depth, counts))
            {
                if (picture.IsOpaqueAt(finger)) return false;
            }
            return true;
        }

        bool IsTakenBy(Cover cover, Vector2 finger)
        {
            if (cover.IsToy) return cover.Look.IsSeenAt(finger);
            if (!cover.Area.Contains(finger) || input.shouldIgnoreIInput.AnyTrue(cover.Look.Target, finger)) return false;
            return depth.IsChildOf((Component)cover.Look.Thing) ? cover.Look.PaintsOver(depth, finger) : cover.Look.IsSeenAt(finger);
        }
    }

    // What its own furniture paints over it there, though a press on that may get nothing: a stove is touched at its pipe. A beam or
    // the pages to which a book lies open hide nothing.
    private static SpriteRenderer[] FindFront(Bounds box, SortingGroup depth, Predicate<Component> counts)
    {
        List<SpriteRenderer> pictures = WholeOf(depth)?.GetComponentsBelow<SpriteRenderer>() ?? [];
        return [.. pictures.Where(picture => picture.GameObject.Layer != LayerTable.IGNORE_BOUNDS &&
            picture.Bounds.Overlaps(box) && counts(picture) && picture.IsOver(depth))];
    }

    // All that lies before a part of that box on its way, or around it: a car has a side, and people have hair.
    private static Cover[] FindCovers(Bounds box, Vector2 way, SortingGroup depth, InputManager input, Predicate<Component> counts)
    {
        Vector2 middle = box.Center.XY() + way with { Y = way.Y / 2 };
        Vector2 size = box.Size.XY() + new Vector2(2 * Sight.HAIR);
        Collider2D[] near = IBlockerExtensions.BoxCastForBlockers(
            middle, size + new Vector2(0, MathF.Abs(way.Y)), 0, input.raycastLayerMask).Colliders;
        return
        [
            .. from area in near
               let part = (Component)area.BlockerOf()!
               where part.GameObject.Layer != LayerTable.UI // a page that lies open before all the room is closed again
               let thing = part.GetComponent<IInput>() as IBlocker // a zone may have one beside it
               where thing is not null && IsBefore(thing) && counts(part)
               select new Cover(area, thing, box with { Center = box.Center + way.WithZ(0) }),
        ];

        bool IsBefore(IBlocker thing) =>
            depth.IsChildOf((Component)thing) || IBlockerExtensions.ComesBefore(thing.GetSortingGroup(), depth);
    }

    /// <param name="area">A touch area of its own, of which it may have several.</param>
    /// <param name="around">All the spots that it may cover.</param>
    private sealed class Cover(Collider2D area, IBlocker thing, Bounds around)
    {
        public Collider2D Area => area;

        public bool IsToy => thing is Draggable;

        /// <summary>What is to be seen of it, which only the spots in its area ask.</summary>
        public Sight Look => field ??= new Sight(thing, around);

        /// <summary>
        /// Behind somebody whom it has fallen past, or a basket, a thing would look as if they had it. A doll holds nothing.
        /// </summary>
        public bool IsPassed(Vector2 from, Vector2 to) =>
            thing is Draggable toy &&
            area.Bounds is var box && box.Min.X < to.X && to.X < box.Max.X && box.Min.Y < MathF.Max(from.Y, to.Y) && to.Y < box.Max.Y &&
            toy.GetComponentsBelow<Socket>().Exists(static holder => !holder.HasTag(SocketTagValues.Dolls));
    }
}
