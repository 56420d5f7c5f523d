namespace Framework.Extensions;

// The places of the entries in the row, called slots, and how the entries slide from one to another. With three entries in view:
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
            int firstInView = index - slot; // below 0 if the row begins again between slot 0 and this entry
            bool isInView = ActivateRange(index, firstInView, firstInView + items);
            if (isInView) PutIntoSlot(modules[index], slot);
        }
    }

    /// <summary>Slides the row until another entry is the first in view.</summary>
    /// <param name="from">The index of the entry that is the first now.</param>
    /// <param name="to">The index of the entry that will be the first. In a loop, it may lie beyond the ends of the row.</param>
    private void SlideRow(int from, int to)
    {
        int steps = Math.Abs(to - from); // at least 1
        int first = Math.Min(from, to);
        for (int i = 0; i < modules.Count; i++)
        {
            Module entry = modules[Wrapped(first + i)];
            bool isSeen = i < steps + items; // in view before the slide, during it or after it
            entry.SetActive(isSeen);
            if (isSeen && entry.item != null) SlideEntry(entry, SlotOf(first + i, from), SlotOf(first + i, to), steps);
        }
    }

    /// <summary>Slides an entry from one slot to another, at the speed of the whole row.</summary>
    /// <param name="rowSteps">
    /// By how many slots the whole row slides. An entry that leaves the view or comes into it slides less far.
    /// </param>
    private void SlideEntry(Module entry, int from, int to, int rowSteps)
    {
        float seconds = duration * Math.Abs(to - from) / rowSteps;
        bool comesIntoView = IsHidden(from);
        bool leavesView = IsHidden(to);
        float delay = comesIntoView ? duration - seconds : 0; // it has a shorter way than the row, and arrives together with it
        PutIntoSlot(entry, from);
        Tween slide = Slide(entry.item!, to, seconds, delay).Eased(ease);
        if (leavesView) slide.WhenComplete(entry.Disable);
    }

    private void StopSliding()
    {
        _slideTimer?.Kill();
        foreach (Module entry in modules) entry.item.KillTweens();
    }

    /// <summary>
    /// Returns the slot of an entry while another one is the first in view. Beyond the view, that is the next hidden slot.
    /// </summary>
    private int SlotOf(int index, int firstInView) => Math.Clamp(index - firstInView, -1, items);

    private bool IsHidden(int slot) => slot < 0 || slot >= items;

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
