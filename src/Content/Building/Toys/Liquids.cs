using Size = Framework.Extensions.LiquidItemBase.LiquidVolume;

namespace Content;

/// <summary>Sets up the component for what is in a vessel: see <see cref="Vessels"/> and <see cref="Bowls"/>.</summary>
internal static class Liquids
{
    private const float END_WIDTH = 30; // pixels, of the hidden picture at which streams end

    public static LiquidItem AddLiquid(this Piece vessel, Size size)
    {
        LiquidItem liquid = vessel.Add<LiquidItem>();
        liquid.contentVolume = size;
        liquid.maxVolume = CapacityOf(size);
        return liquid;
    }

    public static float CapacityOf(Size size) => size switch
    {
        Size.Small => LiquidItemBase.SMALL_VOLUME_VALUE,
        Size.Medium => LiquidItemBase.MEDIUM_VOLUME_VALUE,
        _ => LiquidItemBase.LARGE_VOLUME_VALUE,
    };

    /// <summary>
    /// Adds the point at which a stream from another vessel ends, for a vessel whose drink isn't seen from the side. Streams end at the
    /// lower edge of the drink's picture, so there has to be one, though it is hidden.
    /// </summary>
    public static (ModuleLiquidLevels Levels, Piece HiddenPicture) AddEndOfStreams(Piece vessel, float y)
    {
        Piece end = vessel.AddPivot("Liquid", 0, y);
        Piece picture = end.Put(Pictures.Cooking.GlassLiquid).ScaledToWidth(END_WIDTH).Hidden();
        return (new() { target = end.Transform }, picture);
    }

    extension(LiquidItem liquid)
    {
        /// <param name="level">From 0 for an empty vessel to 1 for a full one.</param>
        public void FillWith(Color drink, float level)
        {
            liquid.currentColor = drink;
            liquid.originalColor = drink; // which the vessel gets again when it comes back
            liquid.amount = liquid.maxVolume * level;
        }

        /// <summary>
        /// Sets the pictures of the liquid to its colour and amount. A vessel does so by itself in each frame, but too late for the first
        /// one.
        /// </summary>
        public void ShowFirstFrame()
        {
            Color color = liquid.currentColor;
            float fullness = liquid.maxVolume > 0 ? liquid.amount / liquid.maxVolume : 0;
            if (liquid.liqduiModuleLevels is { target: { } body } levels) // saves contain the misspelt name
            {
                if (liquid.tintLevels) Piece.Wrap(body.GameObject).Tinted(color);
                levels.amount = fullness;
                levels.Update(angle: 0);
            }
            if (liquid.liquidModuleTransform is { target: { } surface } seenFromAbove)
            {
                // Update isn't called here, since it also hides the surface of an empty vessel. A copy of the vessel would never show it.
                Piece.Wrap(surface.GameObject).Tinted(color);
                seenFromAbove.amount = fullness;
            }
            if (liquid.topObject is { } foam) Piece.Wrap(foam).Tinted(color);
        }
    }
}
