using Framework.Extensions;

namespace Framework.Core;

/// <summary>
/// Tells which things no finger can take, because something fixed lies before them: furniture, a wall, a parked car. Toys and people
/// hide nothing for long: they can be carried away.
/// </summary>
internal static class BehindFurniture
{
    private const int EASY_TO_HIT = 8, JUST_POSSIBLE = 1; // of the 25 spots that are tried

    private static readonly float[] _across = [0.5f, 0.3f, 0.7f, 0.1f, 0.9f]; // the middle first: mostly that is free

    /// <summary>Whether a small finger would miss it where it is, as all stands now.</summary>
    public static bool IsBehindFurniture(this Draggable thing) => IsOutOfReach(thing, thing.sortingGroup, default, EASY_TO_HIT);

    /// <summary>The same once it has moved so far, onto that surface or into that holder.</summary>
    public static bool WouldBeBehindFurniture(this Draggable thing, Component holder, Vector2 way) =>
        IsOutOfReach(thing, holder.GetComponent<SortingGroup>(), way, EASY_TO_HIT);

    /// <summary>Whether it would be in reach but for that one.</summary>
    public static bool IsBehind(this Draggable thing, Component whole) =>
        IsOutOfReach(thing, thing.sortingGroup, default, EASY_TO_HIT, cover => cover.IsChildOf(whole));

    /// <summary>Whether it lies there for good.</summary>
    public static bool IsLostBehindFurniture(this Draggable thing) =>
        !thing.IsInHand && thing.draggableRigidbody2D.OrNone() is { IsSimulated: true } &&
        thing.Transform.Parent?.GetComponent<PlacementCollider>() is { } surface &&
        IsOutOfReach(thing, thing.sortingGroup, default, JUST_POSSIBLE, cover => IsThereForGood(cover, surface));

    /// <summary>What is to be seen of it. Of somebody that is the face, and not only the legs.</summary>
    public static Bounds WhatMatters(Draggable thing) =>
        thing.GetComponent<CharacterController>()?.Face?.Bounds ?? thing.draggableCollider.Bounds;

    // A vehicle drives off, and what stands behind the door of its own cupboard is only put away.
    private static bool IsThereForGood(Component cover, PlacementCollider surface) =>
        cover.GetComponentAbove<IStopsInStreet>() is null &&
        (WholeOf(surface) is not { } cupboard || WholeOf(cover) != cupboard);

    private static bool IsOutOfReach(Draggable thing, SortingGroup? depth, Vector2 way, int enough, Predicate<Component>? counts = null)
    {
        if (thing.draggableCollider == null || depth == null) return false;
        if (thing.GetCurrentRoom is not { } room || ManagerRunner.Find<InputManager>() is not { } input) return false;

        // Rooms may reach further than this app shows them: what lies out there is not for this child.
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
            if (room.Shows(finger) && !IsTakenByOther(finger, covers, depth, thing, part, input) && --enough == 0) return false;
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

    // A page that lies open before all the room is closed again.
    private static bool IsFixed(Component part) => part.GameObject.Layer != LayerTable.UI &&
        part.GetComponent<IInput>() is not null && part.GetComponentAbove<Draggable>() is null;

    private static bool IsTakenByOther(
        Vector2 finger, Collider2D[] covers, SortingGroup depth, Draggable thing, Vector2 spot, InputManager input)
    {
        foreach (Collider2D area in covers)
        {
            if (!area.Contains(finger) || area.BlockerOf() is not { } blocker) continue;
            if (input.shouldIgnoreIInput.AnyTrue(((Component)blocker).GetComponent<IInput>()!, finger)) continue;
            var cover = new Sight(blocker, finger);
            bool isTaken = depth.IsChildOf((Component)blocker)
                ? cover.PaintsOver(depth, finger)
                : cover.IsSeenAt(finger) || !new Sight(thing, spot).IsSeenAt(spot); // last: it may paint
            if (isTaken) return true;
        }
        return false;
    }

    /// <summary>The piece of furniture that it is a part of, which is drawn as one. Of a floor, that is one of its lines.</summary>
    public static SortingGroup? WholeOf(Component part)
    {
        using var groups = new Scratch<SortingGroup>();
        return part.GetComponentsAbove(groups.List).LastOrDefault();
    }
}
