using static Content.Pictures.Hub;

namespace Content.Household;

/// <summary>
/// A bed made of cloud. When somebody lies down in it, sheep leap over the bed one after another, to be counted. The last one falls asleep
/// on the blanket. A touch on the front of the bed calls the sheep as well.
/// </summary>
public static class CloudBeds
{
    private const int SHEEP_COUNT = 4;
    private const float SECONDS_BETWEEN_SHEEP = 0.8f;
    private const float LEAP_SECONDS = 1.1f;
    private const float SLEEPING_SECONDS = 2.6f; // for which the last sheep stays
    private const float SECONDS_TO_SNORE = 0.3f; // after it has lain down
    private const float LAST_START = (SHEEP_COUNT - 1) * SECONDS_BETWEEN_SHEEP; // seconds

    // The way of a sheep, in units from the bed's pivot.
    private const float LEAP_START_X = -2.8f;
    private const float LEAP_END_X = 2.8f;
    private const float LEAP_HEIGHT = 2.7f;
    private const float BLANKET_X = 0.7f;
    private const float BLANKET_Y = 1.6f;

    private static readonly Asset<AnimatorController> _leaping = Animating.Define("Counted sheep", MakeLeaps);

    /// <summary>Adds the bed, with its foot at this position.</summary>
    /// <returns>The holder for the sleeper.</returns>
    public static Holder AddCloudBed(this Stage room, float x, float y)
    {
        Piece bed = room.AddFurniture("Cloud bed", x, y, shadowRadius: 190).Layers(CloudBedBack);
        Holder berth = bed.AddBed(-56, -124);
        Piece front = bed.AddGroup("Front").Layers(CloudBedFront);
        bed.AddBedside(berth);
        Piece flock = bed.AddFlock();

        berth.GivenByFinger.CallsSheep(flock);
        front.Pressed().Wobbles().CallsSheep(flock);
        return berth;
    }

    /// <summary>Adds the sheep. Whenever they are shown, they begin to leap.</summary>
    private static Piece AddFlock(this Piece bed)
    {
        Piece flock = bed.AddGroup("Flock").IgnoredByFingers();
        for (int i = 0; i < SHEEP_COUNT; i++)
        {
            Piece sheep = flock.AddPivot(NameOf(i));
            sheep.Put(Icons.Ewe).ScaledToHeight(104);
            if (i == SHEEP_COUNT - 1) sheep.AddPivot("Snore", 54, -90).Put(Icons.Zzz).ScaledToHeight(56);
        }
        flock.Add<Animator>().Controller = _leaping;
        return flock;
    }

    private static void CallsSheep(this Moment begun, Piece flock)
    {
        begun.ShowsBriefly(flock, LAST_START + LEAP_SECONDS + SLEEPING_SECONDS).Sounds(Sounds.Animal.Sheep);
        for (int i = 1; i < SHEEP_COUNT; i++) begun.After(i * SECONDS_BETWEEN_SHEEP).Sounds(Sounds.Animal.Sheep);
        begun.After(LAST_START + LEAP_SECONDS + SECONDS_TO_SNORE).Sounds(Sounds.FairyHouse.Snore);
    }

    /// <summary>Makes the animation of the whole flock.</summary>
    private static AnimationClip MakeLeaps()
    {
        var clip = new AnimationClip("Leaping");
        for (int i = 0; i < SHEEP_COUNT; i++)
        {
            string sheep = NameOf(i);
            float start = i * SECONDS_BETWEEN_SHEEP;
            float top = start + LEAP_SECONDS / 2;
            float end = start + LEAP_SECONDS;
            bool isLast = i == SHEEP_COUNT - 1;
            float endX = isLast ? BLANKET_X : LEAP_END_X;
            float endY = isLast ? BLANKET_Y : 0;
            clip.Active(sheep, (0, false), (start + 0.01f, true), (isLast ? end + SLEEPING_SECONDS : end, false))
                .X(sheep, (start, LEAP_START_X), (end, endX, Ease.Linear))
                .Y(sheep, (start, 0), (top, LEAP_HEIGHT, Ease.OutQuad), (end, endY, Ease.InQuad));
            if (isLast) clip.Active($"{sheep}/Snore", (0, false), (end + SECONDS_TO_SNORE, true));
        }
        return clip;
    }

    /// <summary>The name by which the animation finds a sheep.</summary>
    private static string NameOf(int sheep) => $"Sheep {sheep + 1}";
}
