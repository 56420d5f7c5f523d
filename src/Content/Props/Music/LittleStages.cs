using static Content.Pictures.Playground;

namespace Content.Music;

/// <summary>A small stage with three stars along its front edge. The spotlight above turns towards the star that is tapped.</summary>
public static class LittleStages
{
    /// <summary>Adds the stage by the middle of its foot.</summary>
    /// <returns>The boards on which people stand.</returns>
    public static Surface AddLittleStage(this Stage room, float x, float y)
    {
        Piece stage = room.AddFurniture("Stage", x, y, shadowRadius: 236).Layers(StageBack).AddSnowCap(left: -220, right: 220, y: -454)
            .Glowing(amount: 0.4f);
        stage.AddGroup("Curtain", 0, -300).TouchArea(0, 72, width: 460, height: 456).Pressed().Sounds(Sounds.Body.Clap)
            .Puffs(Puff.Confetti);

        Piece lamp = stage.AddGroup("Spotlight", 0, -396).Glowing().Turned(180);
        lamp.Put(SpotlightBeam).IgnoredByFingers();
        lamp.Put(Spotlight);
        lamp.AtNight().Shows(lamp.AddLight(0, -270, size: 0.4f));
        LookClickRotation turning = lamp.Add<LookClickRotation>();
        turning.startAngle = 180;
        turning.rotationTime = 0.6f;
        turning.clickables = [AddStar(-150), AddStar(0), AddStar(150)];

        // in front of the beam, which would make the actors look pale
        return stage.AddShelf(left: -230, right: 230, y: -74).MadeOf(Grounds.Wood);

        Clickable AddStar(float starX) => stage.Put(StageButton, starX, -28).WobblesWhenPressed(Sounds.Switch.Lever).GetOrAdd<Clickable>();
    }
}
