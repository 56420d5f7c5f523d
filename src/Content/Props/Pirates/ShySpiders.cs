using static Content.Pictures.GhostRoom;

namespace Content.Pirates;

/// <summary>
/// A spider that covers its eyes when something comes near. Touched, it runs up its thread, and comes back to wave.
/// </summary>
public static class ShySpiders
{
    private const float THREAD = 200; // pixels
    private const float BODY = 226; // pixels
    private const float FLIGHT = 130; // pixels
    private const float HIDES_FOR = 2.2f; // seconds
    private const float WAVES_FOR = 1.6f; // seconds

    /// <param name="y">Where its thread is tied.</param>
    public static void AddShySpider(this Stage room, float x, float y)
    {
        Piece spider = room.Thing("Spider", x, y);
        Piece hanging = spider.Thing("Hanging");
        hanging.Put(SpiderThread).Scaled(1, THREAD / 100).IgnoredByFingers();
        SpriteRenderer look = hanging.Put(LittleSpider, 0, BODY).Renderer;
        hanging.WearsThings()!.Toy(SpiderHat, Stuff.Cloth).WornAsHat(width: 134);

        hanging.AddMouth(0, BODY + 8, width: 120, height: 100).WithoutPreview();

        Zone near = Holder.AddZone<Zone>(spider.Thing("Near"), Board.Box(0, BODY, 300, 360));
        near.draggableEnter.WireSet(() => look.Sprite, LittleSpiderShy.Value);
        near.draggableExit.WireSet(() => look.Sprite, LittleSpider.Value);
        spider.AfterLoad().Event.WireSet(() => look.Sprite, LittleSpider.Value); // nothing is near any more

        Switch hiding = spider.Switch().Moves(hanging, 0, -FLIGHT);
        Moment back = hiding.Lasts(HIDES_FOR);
        back.Sounds(Sounds.Ghost.Giggle).Event.WireSet(() => look.Sprite, LittleSpiderWave.Value);
        back.After(WAVES_FOR).Event.WireSet(() => look.Sprite, LittleSpider.Value);
        hanging.TouchArea(0, BODY - 10, 110, 110).Pulled().Sounds(Sounds.Toy.WhistleUp).TurnsOn(hiding)
            .Event.WireSet(() => look.Sprite, LittleSpiderShy.Value);
    }
}
