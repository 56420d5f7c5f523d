namespace Framework.Extensions;

// The slots in which entries stand, and how entries slide from one to another. Slots 0 to items - 1 are in view. An entry that comes into
// view or leaves it slides through the slot before these or the one after them.
public sealed partial class Scrollable
{
    /// <summary>Puts each entry that is in view into its slot, and hides the others.</summary>
    private void LayOut()
    {
        for (int index = 0; index < modules.Count; index++)
        {
            int slot = loop ? Wrapped(index - current) : index - current;
            int firstInView = index - slot;
            bool isInView = ActivateRange(index, firstInView, firstInView + items);
            if (isInView) Place(modules[index], slot);
        }
    }

    /// <summary>Slides the row until another entry is the first in view.</summary>
    /// <param name="old">The index of the entry that is the first now.</param>
    /// <param name="page">The index of the entry that will be the first.</param>
    private void SlideRow(int old, int page)
    {
        bool isForward = page > old;
        int steps = Math.Abs(page - old);
        int first = Math.Min(old, page);
        for (int i = 0; i < modules.Count; i++)
        {
            Module entry = modules[Wrapped(first + i)];
            bool takesPart = i < steps + items;
            entry.SetActive(takesPart);
            if (!takesPart || entry.item == null) continue;

            int highSlot = Math.Min(i, items);
            int lowSlot = Math.Max(-1, i - steps);
            int from = isForward ? highSlot : lowSlot;
            int to = isForward ? lowSlot : highSlot;

            // All entries move at one speed. Those that leave the view are done early, and those that come into view start late.
            float seconds = duration * (highSlot - lowSlot) / steps;
            bool startsLate = isForward ? to >= 0 : from < 0;
            float delay = startsLate ? duration - seconds : 0;
            Place(entry, from);
            Tween slide = Slide(entry.item, to, seconds, delay).Eased(ease);
            if (to < 0 || to >= items) slide.WhenComplete(entry.Disable);
        }
    }

    private void StopSliding()
    {
        tweener?.Kill();
        foreach (Module entry in modules) entry.item.KillTweens();
    }

    private void Place(Module entry, int slot)
    {
        if (entry.item == null) return;
        if (scrollType == ScrollType.Vertical) entry.item.LocalY = spacing * slot;
        else entry.item.LocalX = spacing * slot;
    }

    private Tween Slide(Transform entry, int slot, float seconds, float delay) => scrollType == ScrollType.Vertical
        ? entry.TweenLocalY(spacing * slot, seconds, delay)
        : entry.TweenLocalX(spacing * slot, seconds, delay);

    /// <summary>Returns the index of an entry in a row that begins again after its end.</summary>
    private int Wrapped(int index) => modules.Count == 0 ? 0 : (index % modules.Count + modules.Count) % modules.Count;
}
