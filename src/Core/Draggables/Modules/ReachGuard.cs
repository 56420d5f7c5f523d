using Framework.Extensions;

namespace Framework.Core;

/// <summary>
/// Tells what no finger can take, because something fixed lies before it. Toys and people hide nothing for long: they can be
/// carried away.
/// </summary>
internal static class ReachGuard
{
    /// <summary>In units: nothing smaller is easy to touch.</summary>
    public const float FINGERTIP = 0.44f;

    private const float JUST_OUTSIDE = 3; // units
    private const float FAR_OUTSIDE = 50; // units; people are photographed much farther out, and take along what they drop there
    private const int EASY_TO_HIT = 8, JUST_POSSIBLE = 1; // of the 25 spots that are tried

    private static readonly float[] _across = [0.5f, 0.3f, 0.7f, 0.1f, 0.9f]; // the middle first: mostly that is free

    /// <summary>Makes all that lies lost in a room fall to where it can be taken.</summary>
    public static void BringBackLost(Room room)
    {
        foreach (Draggable thing in room.SaveScene.GetComponents<Draggable>())
        {
            if (IsLost(thing)) thing.BeginFall();
        }
    }

    /// <summary>Rooms may reach further than this app shows them: what lies out there is not drawn in.</summary>
    public static bool IsFarOutside(Room room, float x) => x < room.LeftLimit - JUST_OUTSIDE || x > room.RightLimit + JUST_OUTSIDE;

    /// <summary>
    /// How far something has to move before a finger can take it, if it is wholly beyond an edge of the room: dropped by somebody
    /// there, or let go by a finger at the window's edge.
    /// </summary>
    /// <param name="fromAfar">Also if it is so far out that it may lie in a part of the room that this app doesn't show.</param>
    public static Vector2 WayInside(Draggable thing, bool fromAfar = false)
    {
        if (thing.draggableCollider == null || thing.GetCurrentRoom is not { } room || room.Shows(thing.Transform.PositionXY))
            return Vector2.Zero;

        Bounds box = thing.draggableCollider.Bounds;
        float atMost = fromAfar ? FAR_OUTSIDE : JUST_OUTSIDE;
        return new Vector2(
            WayBetween(room.LeftLimit, room.RightLimit, box.Min.X, box.Max.X, atMost),
            WayBetween(room.LowerLimit, room.UpperLimit, box.Min.Y, box.Max.Y, atMost));
    }

    /// <summary>Whether it lies hidden for good.</summary>
    public static bool IsLost(Draggable thing) =>
        !thing.IsInHand && thing.draggableRigidbody2D.OrNone() is { IsSimulated: true } &&
        thing.Transform.Parent?.GetComponent<PlacementCollider>() is { } surface &&
        IsHidden(thing, thing.sortingGroup, default, JUST_POSSIBLE, cover => HidesForGood(cover, surface));

    /// <summary>Whether a small finger would miss it where it is, as all stands now.</summary>
    public static bool IsHidden(Draggable thing) => IsHidden(thing, thing.sortingGroup, default, EASY_TO_HIT);

    /// <summary>The same once it has moved so far, onto that surface or into that holder.</summary>
    public static bool WouldBeHidden(Draggable thing, Component holder, Vector2 way) =>
        IsHidden(thing, holder.GetComponent<SortingGroup>(), way, EASY_TO_HIT);

    /// <summary>What is to be seen of it. Of somebody that is the face, and not only the legs.</summary>
    public static Bounds WhatMatters(Draggable thing) =>
        thing.GetComponent<CharacterController>()?.Face?.Bounds ?? thing.draggableCollider.Bounds;

    private static float WayBetween(float start, float end, float from, float to, float atMost)
    {
        float before = start + FINGERTIP - to, beyond = from - (end - FINGERTIP);
        return before > 0 && before < atMost ? before : beyond > 0 && beyond < atMost ? -beyond : 0;
    }

    // A called vehicle drives off, and what stands behind the door of its own cupboard is only put away.
    private static bool HidesForGood(Component cover, PlacementCollider surface) =>
        cover.GetComponentAbove<ShareableVehicleTaskBase>() is null &&
        (WholeOf(surface) is not { } cupboard || WholeOf(cover) != cupboard);

    private static bool IsHidden(Draggable thing, SortingGroup? depth, Vector2 way, int enough, Predicate<Component>? counts = null)
    {
        if (thing.draggableCollider == null || depth == null) return false;
        if (thing.GetCurrentRoom is not { } room || ManagerRunner.Find<InputManager>() is not { } input) return false;

        // Rooms may reach further than this app shows them: what lies out there is not drawn in.
        Vector2 at = thing.Transform.PositionXY + way with { Y = 0 };
        if ((at.X < room.LeftLimit || at.X > room.RightLimit) && !room.Shows(at)) return false;

        Bounds box = WhatMatters(thing);
        if (box.Size.X <= 0) return false; // a present that waits to be given

        Collider2D[] covers = FindCovers(box with { Center = box.Center + way.WithZ(0) }, depth, input);
        if (counts is not null) covers = Array.FindAll(covers, area => counts((Component)area.BlockerOf()!));
        int columns = _across.Length, spots = columns * columns;
        for (int i = 0; i + enough <= spots; i++) // or too few are left
        {
            var share = new Vector2(_across[i % columns], _across[i / columns]);
            Vector2 part = box.Min.XY() + box.Size.XY() * share, finger = part + way;
            if (room.Shows(finger) && !IsCovered(finger, covers, depth, thing, part, input) && --enough == 0) return false;
        }
        return true;
    }

    // The touch areas of all that is fixed and lies before a part of that box, or around it: a car has a side.
    private static Collider2D[] FindCovers(Bounds box, SortingGroup depth, InputManager input)
    {
        Collider2D[] near = IBlockerExtensions.BoxCastForBlockers(box.Center.XY(), box.Size.XY(), 0, input.raycastLayerMask).Colliders;
        return Array.FindAll(near, area => area.BlockerOf() is { } blocker && IsFixed((Component)blocker) &&
            (depth.IsChildOf((Component)blocker) || IBlockerExtensions.ComesBefore(blocker.GetSortingGroup(), depth)));
    }

    private static bool IsFixed(Component part) =>
        part.GetComponent<IInput>() is not null && part.GetComponentAbove<Draggable>() is null;

    private static bool IsCovered(
        Vector2 finger, Collider2D[] covers, SortingGroup depth, Draggable thing, Vector2 spot, InputManager input)
    {
        foreach (Collider2D area in covers)
        {
            if (!area.Contains(finger) || area.BlockerOf() is not { } blocker) continue;
            if (input.shouldIgnoreIInput.AnyTrue(((Component)blocker).GetComponent<IInput>()!, finger)) continue;
            var cover = new Sight(blocker, finger);
            bool isCovered = depth.IsChildOf((Component)blocker)
                ? cover.Hides(depth, finger)
                : cover.IsSeenAt(finger) || !new Sight(thing, spot).IsSeenAt(spot); // last: it may paint
            if (isCovered) return true;
        }
        return false;
    }

    /// <summary>The piece of furniture that it is a part of, which is drawn as one. The floor is none.</summary>
    private static SortingGroup? WholeOf(Component part)
    {
        using var groups = new Scratch<SortingGroup>();
        return part.GetComponentsAbove(groups.List).LastOrDefault();
    }
}
