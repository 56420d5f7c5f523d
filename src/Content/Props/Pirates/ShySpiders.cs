using static Content.Pictures.GhostRoom;

namespace Content.Pirates;

/// <summary>
/// A spider on a thread. It covers its eyes when a finger carries something near it. At a touch it runs up its thread, and comes back to
/// wave.
/// </summary>
public static class ShySpiders
{
    private const float THREAD_LENGTH = 200; // pixels
    private const float THREAD_PICTURE_LENGTH = 100; // pixels
    private const float BODY_Y = 226; // pixels below the upper end of the thread
    private const float MOUTH_Y = BODY_Y + 8; // pixels
    private const float CLIMB_HEIGHT = 130; // pixels
    private const float HIDING_SECONDS = 2.2f;
    private const float WAVING_SECONDS = 1.6f;

    /// <summary>Adds the spider. The position is the upper end of its thread.</summary>
    public static void AddShySpider(this Stage room, float x, float y)
    {
        Piece spider = room.AddGroup("Spider", x, y);
        Piece hanging = spider.AddGroup("Hanging"); // all that climbs
        hanging.Put(SpiderThread).Scaled(1, THREAD_LENGTH / THREAD_PICTURE_LENGTH).IgnoredByFingers();
        SpriteRenderer body = hanging.Put(LittleSpider, 0, BODY_Y).Renderer;
        Holder head = hanging.AddHeadwearHolders()!;
        head.AddToy(SpiderHat, Stuff.Cloth).WornAsHat(width: 134);
        hanging.AddMouth(0, MOUTH_Y, width: 120, height: 100).WithoutPreview();

        // Several events change the look of the spider: what is carried near it, and the steps of its climb. The latest event always wins.
        Zone near = Holder.AddZone<Zone>(spider.AddGroup("Near"), Board.Box(0, BODY_Y, width: 300, height: 360));
        near.draggableEnter.ChangesLook(body, LittleSpiderShy);
        near.draggableExit.ChangesLook(body, LittleSpider);
        spider.AfterLoad().Event.ChangesLook(body, LittleSpider); // the room may have been saved while something was near

        // A touch makes the spider climb up. It comes down by itself, waves, and then hangs there as before.
        Switch hiding = spider.AddSwitch().Moves(hanging, 0, -CLIMB_HEIGHT);
        Moment comesBack = hiding.TurnsOffAfter(HIDING_SECONDS);
        comesBack.Sounds(Sounds.Ghost.Giggle).Event.ChangesLook(body, LittleSpiderWave);
        Moment hasWaved = comesBack.After(WAVING_SECONDS);
        hasWaved.Event.ChangesLook(body, LittleSpider);
        Moment touched = hanging.TouchArea(0, BODY_Y - 10, width: 110, height: 110).Pulled();
        touched.Sounds(Sounds.Toy.WhistleUp).TurnsOn(hiding).Event.ChangesLook(body, LittleSpiderShy);
    }

    private static void ChangesLook(this FrameworkEventBase happening, SpriteRenderer body, Picture look) =>
        happening.WireSet(() => body.Sprite, look.Value);
}
