using static Content.Pictures.LivingRoom;

namespace Content.Household;

/// <summary>A case whose glass keeps fingers off the treasures until its button has lifted it.</summary>
public static class GlassCases
{
    /// <returns>Where the treasures lie.</returns>
    public static Surface AddGlassCase(this Stage room, float x, float y)
    {
        Piece glassCase = room.Stand("Glass case", x, y, shadow: 126).Layers(GlassCaseBack);
        glassCase.Answers(Sounds.Tap.Glass);
        Piece light = glassCase.Light(0, -150, size: 0.6f);
        Switch opened = glassCase.Toggle(CaseButtonOff, CaseButtonOn, 0, -44);

        Surface treasures = glassCase.Shelf(-108, 108, -100);
        Piece glass = glassCase.Thing("Glass").Layers(GlassCaseFront).Covers(treasures);
        glass.Shelf(-116, 116, -278);

        opened.Moves(glass, 0, -98, seconds: 0.5f).Shows(light).Enables(treasures.Solid);
        opened.TurnedOn.Sounds(Sounds.Door.Sliding).Puffs(Puff.Sparkles, 0, 90);
        opened.TurnedOff.Sounds(Sounds.Door.LidClose);
        return treasures;
    }
}
