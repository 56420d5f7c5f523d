using Size = Framework.Extensions.LiquidItemBase.LiquidVolume;

namespace Content;

/// <summary>
/// Makes bowls, barrels and pots hold drinks. Children dip cups into them, or empty cups into them. For cups and bottles themselves, see
/// <see cref="Vessels"/>.
/// </summary>
public static class Bowls
{
    private const float END_WIDTH = 30; // pixels, of the hidden picture at which streams end

    /// <summary>
    /// Fills a bowl, a barrel or a cauldron with a drink that never runs out. An empty cup that is let go over it comes out full. The
    /// position is the middle of the box in which a cup may be let go.
    /// </summary>
    public static void FillsCupsWith(this Piece bowl, Color drink, float x, float y, float width, float height)
    {
        Piece inside = bowl.AddGroup("Plenty", x, y);
        LiquidItem liquid = inside.AddLiquid(Size.Large);
        liquid.amount = liquid.maxVolume;
        liquid.constantColor = true;
        liquid.currentColor = drink;
        liquid.originalColor = drink;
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
        (ModuleLiquidLevels endOfStreams, _) = AddEndOfStreams(inside, END_WIDTH / 2);

        LiquidItem liquid = inside.AddLiquid(Size.Medium);
        liquid.amount = 0;
        liquid.liqduiModuleLevels = endOfStreams;
        liquid.liquidModuleTransform = new()
        {
            target = surface.Transform,
            scale = AnimationCurve.Through((0, 0.5f), (1, 1)), // the fuller the bowl, the wider the surface
            alpha = AnimationCurve.Through((0, 0), (0.03f, 1), (1, 1)), // hidden only in an empty bowl
        };
        LiquidLook.ShowFirstFrame(liquid);
        Rect reach = Board.Box(0, -Vessels.REACH_ABOVE / 2, width + 2 * Vessels.REACH_ASIDE, Vessels.REACH_ABOVE + END_WIDTH);
        inside.AddHoverZone("Mouth", reach, Tags.Vessel).RequiresExactAim();
        emptied.Does(liquid.StartAutoEmpty);
    }

    /// <summary>Adds the component for what is in a vessel.</summary>
    internal static LiquidItem AddLiquid(this Piece vessel, Size size)
    {
        LiquidItem liquid = vessel.Add<LiquidItem>();
        liquid.contentVolume = size;
        liquid.maxVolume = CapacityOf(size);
        return liquid;
    }

    /// <summary>
    /// Adds the point at which a stream from another vessel ends, for a vessel whose drink isn't seen from the side. Streams end at the
    /// lower edge of the drink's picture, so there has to be one, though it is hidden.
    /// </summary>
    internal static (ModuleLiquidLevels Levels, Piece HiddenPicture) AddEndOfStreams(Piece vessel, float y)
    {
        Piece end = vessel.AddPivot("Liquid", 0, y);
        Piece picture = end.Put(Pictures.Cooking.GlassLiquid).ScaledToWidth(END_WIDTH).Hidden();
        return (new() { target = end.Transform }, picture);
    }

    internal static float CapacityOf(Size size) => size switch
    {
        Size.Small => LiquidItemBase.SMALL_VOLUME_VALUE,
        Size.Medium => LiquidItemBase.MEDIUM_VOLUME_VALUE,
        _ => LiquidItemBase.LARGE_VOLUME_VALUE,
    };
}
