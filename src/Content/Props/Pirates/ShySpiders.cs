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
    private const float CLIMB_HEIGHT = 130; // pixels
    private const float HIDING_SECONDS = 2.2f;
    private const float WAVING_SECONDS = 1.6f;

    /// <summary>Adds the spider. The position is the upper end of its thread.</summary>
    public static void AddShySpider(this Stage room, float x, float y)
    {
        Piece spider = room.Thing("Spider", x, y);
        Piece hanging = spider.Thing("Hanging");
        hanging.Put(SpiderThread).Scaled(1, THREAD_LENGTH / THREAD_PICTURE_LENGTH).IgnoredByFingers();
        SpriteRenderer look = hanging.Put(LittleSpider, 0, BODY_Y).Renderer;
        hanging.WearsThings()!.Toy(SpiderHat, Stuff.Cloth).WornAsHat(width: 134);

        hanging.AddMouth(0, BODY_Y + 8, width: 120, height: 100).WithoutPreview();

        Zone near = Holder.AddZone<Zone>(spider.Thing("Near"), Board.Box(0, BODY_Y, width: 300, height: 360));
        near.draggableEnter.WireSet(() => look.Sprite, LittleSpiderShy.Value);
        near.draggableExit.WireSet(() => look.Sprite, LittleSpider.Value);
        spider.AfterLoad().Event.WireSet(() => look.Sprite, LittleSpider.Value); // the room may have been saved while something was near

        Switch hiding = spider.Switch().Moves(hanging, 0, -CLIMB_HEIGHT);
        Moment comesBack = hiding.Lasts(HIDING_SECONDS);
        comesBack.Sounds(Sounds.Ghost.Giggle).Event.WireSet(() => look.Sprite, LittleSpiderWave.Value);
        comesBack.After(WAVING_SECONDS).Event.WireSet(() => look.Sprite, LittleSpider.Value);
        hanging.TouchArea(0, BODY_Y - 10, width: 110, height: 110).Pulled().Sounds(Sounds.Toy.WhistleUp).TurnsOn(hiding)
            .Event.WireSet(() => look.Sprite, LittleSpiderShy.Value);
    }
}
