using static Content.Pictures.Ui;

namespace Content;

/// <summary>The boxes that rattle and burst over the whole screen, and show the skins that were in them.</summary>
public static class Unboxing
{
    private const float BURSTS = 1.3f; // seconds
    private const float LEAVES = 3.6f; // seconds
    private const float ENDS = 4; // seconds
    private const float FLOOR = 230;
    private const float SHOWN_AT = -70;
    // The sounds between are those of a parcel's three skins.
    private const int RATTLE = 0;
    private const int FANFARE = 4;

    public static readonly Asset<DailyGiftUnbox> Present = new("Menus/UnboxPresent", () => Build((stage, unbox, clip) =>
    {
        unbox.icon = stage.AddSkin("Skin", clip, x: 0, size: 2.8f, at: BURSTS);
        Widget box = stage.AddPart("Box", 0, FLOOR);
        unbox.box = box.Put(GiftOpenFront).Image;
        box.Put(GiftLid, 0, -110).Named("Lid");
        clip.Position("Stage/Box/Lid", (BURSTS, new Vector2(0, 110)), (BURSTS + 0.6f, new Vector2(380, 900), Ease.Linear))
            .Alpha("Stage/Box/Lid", (BURSTS + 0.3f, 1), (BURSTS + 0.6f, 0))
            .Angle("Stage/Box/Lid", (BURSTS, 0), (BURSTS + 0.6f, -200, Ease.OutQuad));
    }));

    /// <summary>The truck's box hands it its own picture.</summary>
    public static readonly Asset<DailyGiftUnbox> Parcel = new("Menus/UnboxParcel", () => Build((stage, unbox, clip) =>
    {
        float[] places = [0, -320, 320];
        foreach ((int slot, float x) in places.Index())
        {
            float at = BURSTS + slot * 0.3f;
            unbox.icons = [.. unbox.icons, stage.AddSkin($"Skin {slot}", clip, x, size: 2.3f, at)];
            clip.Call(at, nameof(unbox.PlaySounds), slot + 1);
        }
        unbox.box = stage.AddPart("Box", 0, FLOOR).Put(Pictures.Gifts.ParcelSkins).Scaled(1.35f).Image;
    }));

    private static DailyGiftUnbox Build(Action<Widget, DailyGiftUnbox, AnimationClip> addBox)
    {
        Widget dim = Widget.Dimmed("Unboxing");
        DailyGiftUnbox unbox = dim.Add<DailyGiftUnbox>();
        unbox.sounds = [Sounds.Gift.Unwrap, Sounds.Magic.Appear, Sounds.Magic.Appear, Sounds.Magic.Appear, Sounds.Gift.Fanfare];
        dim.Add<AudioSource>().SpatialBlend = 0;
        dim.Add<AudioSource>().SpatialBlend = 0;

        Widget stage = dim.AddPart("Stage").Scaled(0);
        stage.Put(GiftRays, 0, SHOWN_AT).Named("Rays");
        AnimationClip clip = new AnimationClip("Opening")
            .Alpha("", (0, 0), (0.3f, Palette.Dim.A), (LEAVES, Palette.Dim.A), (ENDS, 0))
            .Scale("Stage", (0, 0), (0.35f, 1, Ease.OutBack), (LEAVES, 1), (ENDS, 0, Ease.InBack))
            .Scale("Stage/Rays", (BURSTS, 0), (BURSTS + 0.4f, 1.15f, Ease.OutBack))
            .Angle("Stage/Rays", (0, 0), (ENDS, -100, Ease.Linear))
            .Angle("Stage/Box", (0.35f, 0), (0.5f, 8), (0.65f, -8), (0.8f, 12), (0.95f, -12), (1.1f, 14), (BURSTS, 0))
            .Scale("Stage/Box", (BURSTS - 0.2f, new Vector2(1.5f)), (BURSTS, new Vector2(1.8f, 1.1f)),
                (BURSTS + 0.5f, Vector2.One, Ease.OutElastic))
            .Call(0.35f, nameof(unbox.PlaySounds), RATTLE)
            .Call(BURSTS, nameof(unbox.PlaySounds2), FANFARE)
            .Call(ENDS, nameof(unbox.CompleteAnimation));
        addBox(stage, unbox, clip);
        dim.GameObject.Animate(clip);
        return unbox;
    }

    // It springs out of the box to its place.
    private static Image AddSkin(this Widget stage, string name, AnimationClip clip, float x, float size, float at)
    {
        clip.Scale($"Stage/{name}", (at, 0), (at + 0.6f, size, Ease.OutBack))
            .Position($"Stage/{name}", (at, new Vector2(0, 80 - FLOOR)), (at + 0.6f, new Vector2(x, -SHOWN_AT), Ease.OutBack));
        return stage.Put(DayGift).Named(name).Image;
    }
}
