using static Content.Pictures.Hub;

namespace Content.Household;

/// <summary>
/// A bed of cloud. Whoever lies down in it sees sheep leap over it, one after another, until one falls asleep on the blanket.
/// </summary>
public static class CloudBeds
{
    private const float EACH = 0.8f; // seconds
    private const float LEAP = 1.1f; // seconds
    private const float SLEEPS = 2.6f; // seconds
    private const int SHEEP = 4;
    private const float FROM = -2.8f; // units
    private const float TO = 2.8f; // units
    private const float HIGHEST = 2.7f; // units

    private static readonly Asset<AnimatorController> _leaping = Animating.Define("Counted sheep", () =>
    {
        var clip = new AnimationClip("Leaping");
        for (int i = 0; i < SHEEP; i++)
        {
            float start = i * EACH;
            float top = start + LEAP / 2;
            float end = start + LEAP;
            bool isLast = i == SHEEP - 1;
            (float x, float y) = isLast ? (0.7f, 1.6f) : (TO, 0);
            clip.Active(Name(i), (0, false), (start + 0.01f, true), (isLast ? end + SLEEPS : end, false))
                .X(Name(i), (start, FROM), (end, x, Ease.Linear))
                .Y(Name(i), (start, 0), (top, HIGHEST, Ease.OutQuad), (end, y, Ease.InQuad));
            if (isLast) clip.Active($"{Name(i)}/Snore", (0, false), (end + 0.3f, true));
        }
        return clip;
    });

    /// <returns>The place in it.</returns>
    public static Holder AddCloudBed(this Stage room, float x, float y)
    {
        Piece bed = room.Stand("Cloud bed", x, y, shadow: 190).Layers(CloudBedBack);
        Holder berth = bed.Bed(-56, -124);
        Piece front = bed.Thing("Front").Layers(CloudBedFront);
        bed.Bedside(berth);
        Piece flock = bed.Thing("Flock").IgnoredByFingers();
        for (int i = 0; i < SHEEP; i++)
        {
            Piece sheep = flock.Joint(Name(i));
            sheep.Put(Icons.Ewe).High(104);
            if (i == SHEEP - 1) sheep.Joint("Snore", 54, -90).Put(Icons.Zzz).High(56);
        }
        flock.Add<Animator>().Controller = _leaping;

        Counts(berth.Given);
        Counts(front.Pressed().Wobbles());
        return berth;

        void Counts(Moment begun)
        {
            begun.Flashes(flock, (SHEEP - 1) * EACH + LEAP + SLEEPS).Sounds(Sounds.Animal.Sheep);
            for (int i = 1; i < SHEEP; i++) begun.After(i * EACH).Sounds(Sounds.Animal.Sheep);
            begun.After((SHEEP - 1) * EACH + LEAP + 0.3f).Sounds(Sounds.FairyHouse.Snore);
        }
    }

    private static string Name(int sheep) => $"Sheep {sheep + 1}";
}
