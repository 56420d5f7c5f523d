using static Content.Pictures.LivingRoom;

namespace Content.Household;

/// <summary>A glass case for treasures. No finger reaches them until a touch on the button has lifted the glass.</summary>
public static class GlassCases
{
    /// <summary>Adds the case, with its foot at this position.</summary>
    /// <returns>The surface under the glass.</returns>
    public static Surface AddGlassCase(this Stage room, float x, float y)
    {
        Piece glassCase = room.AddFurniture("Glass case", x, y, shadowRadius: 126).Layers(GlassCaseBack);
        glassCase.WobblesWhenPressed(Sounds.Tap.Glass);
        Piece light = glassCase.AddLight(0, -150, size: 0.6f);
        Switch opened = glassCase.AddToggle(CaseButtonOff, CaseButtonOn, 0, -44);

        Surface treasures = glassCase.AddShelf(left: -108, right: 108, y: -100);
        Piece glass = glassCase.AddGroup("Glass").Layers(GlassCaseFront).KeepsTouchesFrom(treasures);
        glass.AddShelf(left: -116, right: 116, y: -278); // things can stand on the glass, too

        opened.Moves(glass, 0, -98, seconds: 0.5f).Shows(light).Enables(treasures.Solid);
        opened.TurnedOn.Sounds(Sounds.Door.Sliding).Puffs(Puff.Sparkles, 0, 90);
        opened.TurnedOff.Sounds(Sounds.Door.LidClose);
        return treasures;
    }
}
