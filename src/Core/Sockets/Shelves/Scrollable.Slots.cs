namespace Framework.Extensions;

// The places of the entries in the row, called slots, and how the entries slide from one to another. With three items in view:
//
//   slot -1   slots 0, 1, 2   slot 3
//   hidden    in view         hidden
//
// An entry that leaves the view slides into the hidden slot on that side. One that comes into view begins there.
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
            if (isInView) PutIntoSlot(modules[index], slot);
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
            bool isSeen = i < steps + items; // in view before the slide, during it or after it
            entry.SetActive(isSeen);
            if (!isSeen || entry.item == null) continue;

            // The slots of the entry while the row shows the lower and the higher of the two pages.
            int slotAtLowerPage = Math.Min(i, items);
            int slotAtHigherPage = Math.Max(-1, i - steps);
            int from = isForward ? slotAtLowerPage : slotAtHigherPage;
            int to = isForward ? slotAtHigherPage : slotAtLowerPage;

            // All entries move at one speed. Those that leave the view are done early, and those that come into view start late.
            float seconds = duration * (slotAtLowerPage - slotAtHigherPage) / steps;
            bool leavesView = to < 0 || to >= items;
            bool startsLate = isForward ? !leavesView : from < 0;
            float delay = startsLate ? duration - seconds : 0;
            PutIntoSlot(entry, from);
            Tween slide = Slide(entry.item, to, seconds, delay).Eased(ease);
            if (leavesView) slide.WhenComplete(entry.Disable);
        }
    }

    private void StopSliding()
    {
        tweener?.Kill();
        foreach (Module entry in modules) entry.item.KillTweens();
    }

    private void PutIntoSlot(Module entry, int slot)
    {
        if (entry.item == null) return;
        if (scrollType == ScrollType.Vertical) entry.item.LocalY = spacing * slot;
        else entry.item.LocalX = spacing * slot;
    }

    private Tween Slide(Transform entry, int slot, float seconds, float delay) => scrollType == ScrollType.Vertical
        ? entry.TweenLocalY(spacing * slot, seconds, delay)
        : entry.TweenLocalX(spacing * slot, seconds, delay);

    /// <summary>Returns the index of an entry in a row that begins again after its end: -1 stands for the last entry.</summary>
    private int Wrapped(int index) => modules.Count == 0 ? 0 : (index % modules.Count + modules.Count) % modules.Count;
}
