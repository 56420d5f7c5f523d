using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Finds what overlaps a trigger. Only colliders that changed since the last step are tested again.</summary>
internal static class TriggerWatch
{
    // Side by side, in the order of the colliders: by these alone nearly all pairs are told apart.
    private static readonly List<Extent> _extents = [];

    public static void Look(List<Collider2D> colliders, ContactBook book)
    {
        var anyChanged = false;
        foreach (Collider2D collider in colliders) anyChanged |= collider.Link!.Watch();
        if (!anyChanged) return;

        foreach (ContactPair pair in book.Pairs)
        {
            if (!pair.IsInterrupted && (pair.A.Link!.HasChanged || pair.B.Link!.HasChanged)) pair.IsCurrent = false;
        }
        _extents.Clear();
        foreach (Collider2D collider in colliders)
        {
            ref readonly var seen = ref collider.Link!.Watched;
            _extents.Add(seen.CanBeFound ? seen.Extent : Extent.Empty);
        }
        foreach (Collider2D collider in colliders)
        {
            if (collider.Link is { HasChanged: true, Watched.CanBeFound: true } link) LookAround(link, colliders, book);
        }
    }

    private static void LookAround(ColliderLink link, List<Collider2D> colliders, ContactBook book)
    {
        var (ours, collider) = (link.Watched, link.Collider);
        Extent reach = ours.Extent.Grown(Gap.TOLERANCE);
        ReadOnlySpan<Extent> extents = CollectionsMarshal.AsSpan(_extents);
        for (var i = 0; i < extents.Length; i++)
        {
            if (!reach.Overlaps(extents[i])) continue;
            Collider2D other = colliders[i];
            ref readonly var theirs = ref other.Link!.Watched;
            if (!(ours.IsTrigger || theirs.IsTrigger)) continue;
            if (ReferenceEquals(ours.Body, theirs.Body)) continue; // one body, or none at all
            if (other.Link.HasChanged && other.Serial < collider.Serial) continue; // looked at from the other side
            if (!collider.MayMeet(other)) continue;
            if (collider.Figure.IsWithin(Gap.TOLERANCE, other.Figure)) book.Note(collider, other, out _);
        }
    }
}
