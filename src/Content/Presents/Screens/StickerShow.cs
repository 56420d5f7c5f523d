using static Content.Pictures.Ui;

namespace Content;

/// <summary>
/// The template of the show with which the child gets a new sticker (<see cref="GiftShow"/>). The sticker grows in front of turning rays,
/// and then flies to its place in the sticker book.
/// </summary>
public static class StickerShow
{
    // Shares of the show's time.
    private const float GROWN = 0.2f;
    private const float SETS_OFF = 0.65f;

    public static readonly Asset<GiftShow> Template = new("Menus/GiftShowOff", () =>
    {
        Widget stage = Widget.Detached("Show-off").Stretched();
        GiftShow show = stage.Add<GiftShow>();
        show.darkBG = stage.Put(GiftGlow).Scaled(4).Image; // a glow rather than a shade, because the child can play on meanwhile
        show.darkBG.Color = Color.White.WithAlpha(0);
        show.rotators = [stage.AddRays(secondsPerTurn: 6), stage.AddRays(secondsPerTurn: 10)];
        show.itemParent = stage.AddPart("Sticker").Rect;
        show.enterEffect = stage.Put(GiftLanding).Rect;

        // Each pair is a share of showoffTime, and the size at that time.
        show.scaleCurveRay = AnimationCurve.Through((0, 0), (GROWN, 1), (SETS_OFF, 1), (1, 0));
        show.scaleCurveItem = AnimationCurve.Through((0, 0), (GROWN, 1.25f), (0.3f, 1), (SETS_OFF, 1), (1, 0.5f));
        show.positionCurve = AnimationCurve.EaseInOut(startTime: SETS_OFF);
        show.showoffTime = 2.4f; // seconds
        show.audioClip = Sounds.Magic.Success;
        return show;
    });

    private static GiftShow.Rotator AddRays(this Widget stage, float secondsPerTurn) =>
        new() { transform = stage.Put(GiftRays).Rect, duration = secondsPerTurn };
}
