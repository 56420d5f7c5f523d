using static Content.Pictures.Playground;

namespace Content.Music;

/// <summary>A small stage with three stars along its front edge. The spotlight above turns towards the star that is tapped.</summary>
public static class LittleStages
{
    private const float DOWN = 180; // degrees from straight up: how the spotlight is turned at first

    /// <summary>Adds the stage by the middle of its foot.</summary>
    /// <returns>The boards on which people stand.</returns>
    public static Surface AddLittleStage(this Stage room, float x, float y)
    {
        Piece stage = room.AddFurniture("Stage", x, y, shadowRadius: 236).Layers(StageBack).AddSnowOnEdge(left: -220, right: 220, y: -454)
            .Glowing(amount: 0.4f);
        Piece curtain = stage.AddGroup("Curtain", 0, -300).TouchArea(0, 72, width: 460, height: 456);
        curtain.Pressed().Sounds(Sounds.Body.Applause).Puffs(Puff.Confetti);
        stage.AddSpotlight();

        // The boards are added last, so that actors are in front of the beam, which would make them look pale.
        return stage.AddShelf(left: -230, right: 230, y: -74).MadeOf(Grounds.Wood);
    }

    /// <summary>Adds the spotlight, and the stars to which it turns.</summary>
    private static void AddSpotlight(this Piece stage)
    {
        Piece lamp = stage.AddGroup("Spotlight", 0, -396).Glowing().Turned(DOWN);
        lamp.Put(SpotlightBeam).IgnoredByFingers();
        lamp.Put(Spotlight);
        Switch night = lamp.AtNight();
        night.Shows(lamp.AddLight(0, -270, size: 0.4f));
        LookClickRotation turning = lamp.Add<LookClickRotation>(); // turns the lamp towards the star that is tapped
        turning.startAngle = DOWN;
        turning.rotationTime = 0.6f; // seconds
        turning.clickables = [stage.AddStar(-150), stage.AddStar(0), stage.AddStar(150)];
    }

    private static Clickable AddStar(this Piece stage, float x) =>
        stage.Put(StageButton, x, -28).WobblesWhenPressed(Sounds.Switch.Lever).Clickable;
}
