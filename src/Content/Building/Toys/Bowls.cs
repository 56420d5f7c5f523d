using Size = Framework.Extensions.LiquidItemBase.LiquidVolume;

namespace Content;

/// <summary>
/// Makes bowls, barrels and pots hold drinks. Children dip cups into them, or empty cups into them. For cups and bottles themselves, see
/// <see cref="Vessels"/>.
/// </summary>
public static class Bowls
{
    // Pixels.
    private const float END_OF_STREAMS_Y = 15; // below the middle of the opening
    private const float EXTRA_REACH = 15; // by which the zone for cups reaches further up and down

    /// <summary>
    /// Fills a bowl, a barrel or a cauldron with a drink that never runs out. An empty cup that is let go over it comes out full:
    /// <see cref="LiquidItem"/> sees to that. The position is the middle of the box in which a cup may be let go.
    /// </summary>
    public static void FillsCupsWith(this Piece bowl, Color drink, float x, float y, float width, float height)
    {
        Piece inside = bowl.AddGroup("Plenty", x, y);
        LiquidItem liquid = inside.AddLiquid(Size.Large);
        liquid.FillWith(drink, level: 1);
        liquid.constantColor = true;
        liquid.pouringSound = Sounds.Water.Pouring;
        inside.AddHoverZone("Mouth", Board.Box(0, 0, width, height), Tags.Vessel).RequiresExactAim();
    }

    /// <summary>Lets a bowl or a pot take whatever is poured into it. The drink is seen in there until the bowl is emptied.</summary>
    /// <param name="y">The middle of the bowl's opening.</param>
    /// <param name="width">Width of the drink's surface in a full bowl.</param>
    /// <param name="emptied">The moment at which the bowl is emptied.</param>
    public static void TakesDrinks(this Piece bowl, float y, float width, Moment emptied)
    {
        Piece inside = bowl.AddGroup("Drink", 0, y);
        Piece surface = inside.AddPivot("Surface");
        surface.Put(Pictures.Cooking.JugSurface).ScaledToWidth(width);
        (ModuleLiquidLevels endOfStreams, _) = Liquids.AddEndOfStreams(inside, END_OF_STREAMS_Y);

        LiquidItem liquid = inside.AddLiquid(Size.Medium);
        liquid.amount = 0;
        liquid.liqduiModuleLevels = endOfStreams;
        liquid.liquidModuleTransform = new()
        {
            target = surface.Transform,
            scale = AnimationCurve.Through((0, 0.5f), (1, 1)), // the fuller the bowl, the wider the surface
            alpha = AnimationCurve.Through((0, 0), (0.03f, 1), (1, 1)), // hidden only in an empty bowl
        };
        liquid.ShowFirstFrame();
        Rect reach = Board.Box(
            0, -Vessels.REACH_ABOVE / 2, width + 2 * Vessels.REACH_ASIDE, Vessels.REACH_ABOVE + 2 * EXTRA_REACH);
        inside.AddHoverZone("Mouth", reach, Tags.Vessel).RequiresExactAim();
        emptied.Does(liquid.StartAutoEmpty);
    }
}
