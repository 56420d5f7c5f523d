using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// Finds which colliders overlap a trigger, after each physics step. Only colliders that have changed since the last step are
/// tested again, against all others.
/// </summary>
internal static class TriggerOverlapFinder
{
    // The boxes around all colliders, at the same indexes as the colliders themselves. Most pairs are ruled out by their boxes, and
    // reading these from one list is faster than asking each collider.
    private static readonly List<Extent> _extents = [];

    /// <summary>Brings the list of contacts up to date. Contacts that are not confirmed end when the step is closed.</summary>
    public static void FindOverlaps(List<Collider2D> colliders, ContactList contacts)
    {
        var anyChanged = false;
        foreach (Collider2D collider in colliders)
        {
            collider.Link!.UpdateSeenState();
            anyChanged |= collider.Link.HasChanged;
        }
        if (!anyChanged) return;

        foreach (ContactPair pair in contacts.Pairs)
        {
            if (pair.IsInterrupted) continue; // its colliders may have no link any more
            if (pair.A.Link!.HasChanged || pair.B.Link!.HasChanged) pair.WasFoundThisStep = false;
        }

        _extents.Clear();
        foreach (Collider2D collider in colliders)
        {
            ref readonly var state = ref collider.Link!.SeenState;
            _extents.Add(state.CanBeFound ? state.Extent : Extent.Empty);
        }
        foreach (Collider2D collider in colliders)
        {
            if (collider.Link is { HasChanged: true, SeenState.CanBeFound: true } link) FindOverlapsOf(link, colliders, contacts);
        }
    }

    private static void FindOverlapsOf(ColliderLink link, List<Collider2D> colliders, ContactList contacts)
    {
        Collider2D collider = link.Collider;
        ref readonly var state = ref link.SeenState;
        Extent reach = state.Extent.Grown(Gap.TOLERANCE);
        ReadOnlySpan<Extent> extents = CollectionsMarshal.AsSpan(_extents);
        for (var i = 0; i < extents.Length; i++)
        {
            if (!reach.Overlaps(extents[i])) continue;
            Collider2D other = colliders[i];
            ref readonly var otherState = ref other.Link!.SeenState;
            if (!(state.IsTrigger || otherState.IsTrigger)) continue;

            // True for two colliders of one body, for two without a body, and for the collider itself.
            if (ReferenceEquals(state.Body, otherState.Body)) continue;

            // If both have changed, the pair is tested only once: when the older one is looked at.
            if (other.Link.HasChanged && other.CreationNumber < collider.CreationNumber) continue;
            if (!collider.CanCollideWith(other)) continue;
            if (collider.WorldShape.IsWithin(Gap.TOLERANCE, other.WorldShape)) contacts.AddOrConfirm(collider, other, out _);
        }
    }
}
