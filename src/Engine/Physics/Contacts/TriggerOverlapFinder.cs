using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Finds what overlaps a trigger. Only colliders that changed since the last step are tested again.</summary>
internal static class TriggerOverlapFinder
{
    // Side by side, in the order of the colliders: by these alone nearly all pairs are told apart.
    private static readonly List<Extent> _extents = [];

    public static void FindOverlaps(List<Collider2D> colliders, ContactList book)
    {
        var anyChanged = false;
        foreach (Collider2D collider in colliders) anyChanged |= collider.Link!.UpdateTriggerState();
        if (!anyChanged) return;

        foreach (ContactPair pair in book.Pairs)
        {
            if (!pair.IsInterrupted && (pair.A.Link!.HasChanged || pair.B.Link!.HasChanged)) pair.WasFoundThisStep = false;
        }
        _extents.Clear();
        foreach (Collider2D collider in colliders)
        {
            ref readonly var seen = ref collider.Link!.TriggerStateNow;
            _extents.Add(seen.CanBeFound ? seen.Extent : Extent.Empty);
        }
        foreach (Collider2D collider in colliders)
        {
            if (collider.Link is { HasChanged: true, TriggerStateNow.CanBeFound: true } link) FindOverlapsOf(link, colliders, book);
        }
    }

    private static void FindOverlapsOf(ColliderLink link, List<Collider2D> colliders, ContactList book)
    {
        var (ours, collider) = (link.TriggerStateNow, link.Collider);
        Extent reach = ours.Extent.Grown(Gap.TOLERANCE);
        ReadOnlySpan<Extent> extents = CollectionsMarshal.AsSpan(_extents);
        for (var i = 0; i < extents.Length; i++)
        {
            if (!reach.Overlaps(extents[i])) continue;
            Collider2D other = colliders[i];
            ref readonly var theirs = ref other.Link!.TriggerStateNow;
            if (!(ours.IsTrigger || theirs.IsTrigger)) continue;
            if (ReferenceEquals(ours.Body, theirs.Body)) continue; // one body, or none at all
            if (other.Link.HasChanged && other.CreationNumber < collider.CreationNumber) continue; // looked at from the other side
            if (!collider.CanCollideWith(other)) continue;
            if (collider.WorldShape.IsWithin(Gap.TOLERANCE, other.WorldShape)) book.AddOrConfirm(collider, other, out _);
        }
    }
}
