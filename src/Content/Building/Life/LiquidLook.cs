namespace Content;

/// <summary>How a liquid shows in its vessel: white pictures that take its colour, with the vessel's pivot.</summary>
/// <param name="Body">As it is when full; it stays level while the vessel tilts.</param>
/// <param name="Surface">With its middle at the pivot.</param>
/// <param name="Foam">On top of a full one.</param>
/// <param name="Level">How high a full one stands, in pixels.</param>
public sealed record LiquidLook(Picture Body, Picture Surface, Picture? Foam, float Level)
{
    private const float BRIM = 1.04f; // a full one must not be cut at its upper edge

    /// <summary>How high its rim is, in pixels: tilted, the liquid reaches up to there. By default no higher than the level.</summary>
    public float Rim { get; init; } = Level;

    /// <summary>Adds the pictures to a piece, in their turn, for a liquid to draw itself with.</summary>
    /// <param name="y">Of its bottom.</param>
    internal void AddTo(Piece vessel, LiquidItem liquid, float y = 0)
    {
        Piece body = Layer(vessel, "Liquid", y - Level / 2, Body, Level / 2);
        Piece.Of(body.Transform.GetChild(0).GameObject).Scaled(1, Rim / Level);
        liquid.liqduiModuleLevels = new() { target = body.Transform, height = ModuleLiquidLevels.DepthOf(Board.Units(Level) * BRIM) };

        Piece surface = Layer(vessel, "Surface", y, Surface);
        Piece shown = Piece.Of(surface.Transform.GetChild(0).GameObject);
        liquid.liquidModuleTransform = new()
        {
            target = surface.Transform,
            minPosition = Board.Offset(0, y),
            maxPosition = Board.Offset(0, y - Level),
            scale = AnimationCurve.Constant(1),
            alpha = AnimationCurve.Through((0, 0), (0.03f, 1), (1, 1)),
        };
        vessel.When(liquid.PouringStart).Hides(shown); // it would tilt with the vessel
        vessel.When(liquid.PouringEnd).Shows(shown);
        vessel.When(liquid.DrinkingStart).Hides(shown);
        vessel.When(liquid.DrinkingEnd).Shows(shown);

        if (Foam is not null) liquid.topObject = Layer(vessel, "Foam", y - Level, Foam).Hidden().GameObject;
    }

    /// <summary>Colours the pictures as they will be in the first frame.</summary>
    internal static void Show(LiquidItem liquid)
    {
        Color color = liquid.currentColor;
        float percent = liquid.maxVolume > 0 ? liquid.amount / liquid.maxVolume : 0;
        if (liquid.liqduiModuleLevels is { target: { } body } levels)
        {
            if (liquid.tintLevels) Piece.Of(body.GameObject).Tinted(color);
            levels.amount = percent;
            levels.Update(angle: 0);
        }
        if (liquid.liquidModuleTransform is { target: { } surface } height)
        {
            Piece.Of(surface.GameObject).Tinted(color);
            height.amount = percent;
        }
        if (liquid.topObject is { } foam) Piece.Of(foam).Tinted(color);
    }

    private static Piece Layer(Piece vessel, string name, float y, Picture picture, float lower = 0)
    {
        Piece joint = vessel.Joint(name, 0, y);
        joint.Put(picture, 0, lower).Renderer.SortingOrder = joint.Transform.SiblingIndex;
        return joint;
    }
}
