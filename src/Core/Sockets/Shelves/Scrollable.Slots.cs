namespace Framework.Extensions;

// Where the entries stand and how they slide. Slots 0 to items − 1 are in view; entries come and go through −1 and items.
public sealed partial class Scrollable
{
    private void LayOut()
    {
        for (int index = 0; index < modules.Count; index++)
        {
            int slot = loop ? Wrapped(index - current) : index - current;
            if (ActivateRange(index, index - slot, index - slot + items)) Place(modules[index], slot);
        }
    }

    // All move at one speed: those that leave are gone early, those that come start late.
    private void SlideRow(int old, int page)
    {
        int steps = Math.Abs(page - old);
        int first = Math.Min(old, page);
        for (int i = 0; i < modules.Count; i++)
        {
            Module entry = modules[Wrapped(first + i)];
            bool takesPart = i < steps + items;
            entry.SetActive(takesPart);
            if (!takesPart || entry.item == null) continue;

            int high = Math.Min(i, items);
            int low = Math.Max(-1, i - steps);
            (int from, int to) = page > old ? (high, low) : (low, high);
            float seconds = duration * (high - low) / steps;
            bool startsLate = page > old ? to >= 0 : from < 0;
            Place(entry, from);
            Tween slide = Slide(entry.item, to, seconds, startsLate ? duration - seconds : 0).Eased(ease);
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

    private int Wrapped(int index) => modules.Count == 0 ? 0 : (index % modules.Count + modules.Count) % modules.Count;
}
