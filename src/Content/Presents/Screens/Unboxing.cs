using static Content.Pictures.Ui;

namespace Content;

/// <summary>
/// The templates of two boxes that open over the whole screen and show the skins that are in them, which are new looks for furniture. A box
/// rattles, bursts open, and shows its skins for a while. <see cref="DailyGiftUnbox"/> answers the calls of the animation.
/// </summary>
public static class Unboxing
{
    // Seconds since the box has appeared.
    private const float BURST_TIME = 1.3f;
    private const float LEAVING_TIME = 3.6f;
    private const float END_TIME = 4;

    // Pixels from the middle of the screen, downwards.
    private const float BOX_Y = 230;
    private const float SKIN_Y = -70;
    private const float START_Y = BOX_Y - 80; // inside the box, from where the skins jump out

    private const float LID_Y = -110; // pixels from the middle of the box, downwards

    // Indexes in this list of sounds.
    private const int RATTLE = 0;
    private const int FIRST_SKIN = 1; // the next two sounds are those of the other skins of a parcel
    private const int FANFARE = 4;
    private static readonly SoundAsset[] _sounds =
        [Sounds.Gift.Unwrap, Sounds.Magic.Appear, Sounds.Magic.Appear, Sounds.Magic.Appear, Sounds.Gift.Fanfare];

    // The names of the parts, by which the animation finds them.
    private const string STAGE = "Stage"; // the part of the screen that moves
    private const string RAYS = "Rays";
    private const string BOX = "Box";
    private const string LID = "Lid";

    /// <summary>The box of a daily gift, with one skin. Its lid flies away.</summary>
    public static readonly Asset<DailyGiftUnbox> Present = new("Menus/UnboxPresent", () => Build((stage, unbox, clip) =>
    {
        unbox.icon = stage.AddSkin("Skin", clip, x: 0, scale: 2.8f, time: BURST_TIME);
        Widget box = stage.AddPart(BOX, 0, BOX_Y);
        unbox.box = box.Put(GiftOpenFront).Image;
        box.Put(GiftLid, 0, LID_Y).Named(LID);

        // The lid flies away to the upper right, turns, and fades out. In an animation, y counts upwards.
        const string LID_PATH = $"{STAGE}/{BOX}/{LID}";
        clip.Position(LID_PATH, (BURST_TIME, new Vector2(0, -LID_Y)), (BURST_TIME + 0.6f, new Vector2(380, 900), Ease.Linear))
            .Alpha(LID_PATH, (BURST_TIME + 0.3f, 1), (BURST_TIME + 0.6f, 0))
            .Angle(LID_PATH, (BURST_TIME, 0), (BURST_TIME + 0.6f, -200, Ease.OutQuad));
    }));

    /// <summary>
    /// A parcel from a truck, with up to three skins. The truck replaces the picture of the box by that of its own parcel.
    /// </summary>
    public static readonly Asset<DailyGiftUnbox> Parcel = new("Menus/UnboxParcel", () => Build((stage, unbox, clip) =>
    {
        float[] skinXs = [0, -320, 320];
        foreach ((int index, float x) in skinXs.Index())
        {
            float time = BURST_TIME + index * 0.3f;
            unbox.icons = [.. unbox.icons, stage.AddSkin($"Skin {index}", clip, x, scale: 2.3f, time)];
            clip.Call(time, nameof(unbox.PlaySounds), FIRST_SKIN + index);
        }
        unbox.box = stage.AddPart(BOX, 0, BOX_Y).Put(Pictures.Gifts.ParcelSkins).Scaled(1.35f).Image;
    }));

    /// <summary>Makes what both boxes have in common.</summary>
    /// <param name="addBox">Adds the box and its skins to the stage, and their movements to the animation.</param>
    private static DailyGiftUnbox Build(Action<Widget, DailyGiftUnbox, AnimationClip> addBox)
    {
        Widget dim = Widget.Dimmed("Unboxing");
        DailyGiftUnbox unbox = dim.Add<DailyGiftUnbox>();
        unbox.sounds = _sounds.Clips();

        // Two sources, so that two sounds can play at a time: PlaySounds uses the first one, and PlaySounds2 the second.
        dim.Add<AudioSource>().SpatialBlend = 0;
        dim.Add<AudioSource>().SpatialBlend = 0;

        // The stage has the rays at the back, then the skins, and the box in front.
        Widget stage = dim.AddPart(STAGE).Scaled(0);
        stage.Put(GiftRays, 0, SKIN_Y).Named(RAYS);
        var clip = new AnimationClip("Opening");

        // The screen gets dim, and the stage grows. In the end, both go away again.
        clip.Alpha(AnimationClip.ITSELF, (0, 0), (0.3f, Palette.Dim.A), (LEAVING_TIME, Palette.Dim.A), (END_TIME, 0))
            .Scale(STAGE, (0, 0), (0.35f, 1, Ease.OutBack), (LEAVING_TIME, 1), (END_TIME, 0, Ease.InBack));

        // The box is seen enlarged. It rattles, gets flat, and springs to its own size as it bursts open.
        clip.Angle($"{STAGE}/{BOX}", (0.35f, 0), (0.5f, 8), (0.65f, -8), (0.8f, 12), (0.95f, -12), (1.1f, 14), (BURST_TIME, 0))
            .Scale($"{STAGE}/{BOX}", (BURST_TIME - 0.2f, new Vector2(1.5f)), (BURST_TIME, new Vector2(1.8f, 1.1f)),
                (BURST_TIME + 0.5f, Vector2.One, Ease.OutElastic))
            .Call(0.35f, nameof(unbox.PlaySounds), RATTLE);

        // Turning rays appear behind the skins.
        clip.Scale($"{STAGE}/{RAYS}", (BURST_TIME, 0), (BURST_TIME + 0.4f, 1.15f, Ease.OutBack))
            .Angle($"{STAGE}/{RAYS}", (0, 0), (END_TIME, -100, Ease.Linear))
            .Call(BURST_TIME, nameof(unbox.PlaySounds2), FANFARE)
            .Call(END_TIME, nameof(unbox.CompleteAnimation));
        addBox(stage, unbox, clip);
        dim.GameObject.Animate(clip);
        return unbox;
    }

    /// <summary>Adds the picture of a skin to the stage, and its jump out of the box to the animation.</summary>
    /// <param name="x">Where the skin ends up, in pixels from the middle of the screen.</param>
    /// <param name="time">When it jumps.</param>
    private static Image AddSkin(this Widget stage, string name, AnimationClip clip, float x, float scale, float time)
    {
        const float JUMP_SECONDS = 0.6f;

        // In an animation, y counts upwards.
        var start = new Vector2(0, -START_Y);
        var end = new Vector2(x, -SKIN_Y);
        clip.Scale($"{STAGE}/{name}", (time, 0), (time + JUMP_SECONDS, scale, Ease.OutBack))
            .Position($"{STAGE}/{name}", (time, start), (time + JUMP_SECONDS, end, Ease.OutBack));
        return stage.Put(DayGift).Named(name).Image;
    }
}
