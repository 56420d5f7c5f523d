using static Content.Pictures.Playground;

namespace Content.Music;

/// <summary>A stage, whose spotlight turns to whichever of its three stars is tapped.</summary>
public static class LittleStages
{
    /// <returns>Its boards.</returns>
    public static Surface AddLittleStage(this Stage room, float x, float y)
    {
        Piece stage = room.Stand("Stage", x, y, shadow: 236).Layers(StageBack).SnowCap(-220, 220, -454).Glowing(0.4f);
        stage.Thing("Curtain", 0, -300).TouchArea(0, 72, 460, 456).Pressed().Sounds(Sounds.Body.Clap).Puffs(Puff.Confetti);

        Piece lamp = stage.Thing("Spotlight", 0, -396).Glowing().Turned(180);
        lamp.Put(SpotlightBeam).IgnoredByFingers();
        lamp.Put(Spotlight);
        lamp.AtNight().Shows(lamp.Light(0, -270, size: 0.4f));
        LookClickRotation aim = lamp.Add<LookClickRotation>();
        aim.startAngle = 180;
        aim.rotationTime = 0.6f;
        aim.clickables = [Star(-150), Star(0), Star(150)];

        // In front of the beam, which would veil whoever performs.
        return stage.Shelf(-230, 230, -74).MadeOf(Grounds.Wood);

        Clickable Star(float at) => stage.Put(StageButton, at, -28).Answers(Sounds.Switch.Lever).GetOrAdd<Clickable>();
    }
}
