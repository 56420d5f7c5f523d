namespace Engine;

/// <summary>Finds what overlaps a trigger. Only colliders that changed since the last step are tested again.</summary>
internal static class TriggerWatch
{
    public static void Look(List<Collider2D> colliders, ContactBook book)
    {
        var anyChanged = false;
        foreach (Collider2D collider in colliders) anyChanged |= collider.Link!.Watch();
        if (!anyChanged) return;

        foreach (ContactPair pair in book.Pairs)
        {
            if (!pair.IsInterrupted && (pair.A.Link!.HasChanged || pair.B.Link!.HasChanged)) pair.IsCurrent = false;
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
        foreach (Collider2D other in colliders)
        {
            ref readonly var theirs = ref other.Link!.Watched;
            if (!reach.Overlaps(theirs.Extent) || !theirs.CanBeFound || !(ours.IsTrigger || theirs.IsTrigger)) continue;
            if (ReferenceEquals(ours.Body, theirs.Body)) continue; // one body, or none at all
            if (other.Link.HasChanged && other.Serial < collider.Serial) continue; // looked at from the other side
            if (!collider.MayMeet(other)) continue;
            if (collider.Figure.IsWithin(Gap.TOLERANCE, other.Figure)) book.Note(collider, other, out _);
        }
    }
}
