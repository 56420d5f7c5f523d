namespace Content;

/// <summary>
/// The pictures of a liquid in a vessel, such as a glass. They are drawn in white, are given the colour of the liquid, and have the same
/// pivot as the vessel.
/// </summary>
/// <param name="Body">The liquid in a full vessel. It stays level while the vessel tilts.</param>
/// <param name="Surface">The surface from above, with its middle at the pivot.</param>
/// <param name="Foam">The foam on the liquid of a full vessel.</param>
/// <param name="Level">Height of the surface in a full vessel, in pixels.</param>
public sealed record LiquidLook(Picture Body, Picture Surface, Picture? Foam, float Level)
{
    private const float FULL_DEPTH = 1.04f; // as a share of the level; above 1, so that a full vessel shows the upper edge of the body

    /// <summary>
    /// Height of the vessel's rim, in pixels: while a full vessel tilts, its liquid reaches up to the rim. By default, this is the level.
    /// </summary>
    public float RimHeight { get; init; } = Level;

    /// <summary>Adds the pictures to a vessel, in front of those that it has so far, and lets a liquid move and colour them.</summary>
    /// <param name="y">The bottom of the liquid.</param>
    internal void AddTo(Piece vessel, LiquidItem liquid, float y = 0)
    {
        Piece body = AddLayer(vessel, "Liquid", y - Level / 2, Body, pictureY: Level / 2);
        Piece.Wrap(body.Transform.GetChild(0).GameObject).Scaled(1, RimHeight / Level);
        liquid.liqduiModuleLevels = new() { target = body.Transform, height = ModuleLiquidLevels.DepthOf(Board.Units(Level) * FULL_DEPTH) };

        Piece surface = AddLayer(vessel, "Surface", y, Surface);
        Piece picture = Piece.Wrap(surface.Transform.GetChild(0).GameObject);
        liquid.liquidModuleTransform = new()
        {
            target = surface.Transform,
            minPosition = Board.Offset(0, y),
            maxPosition = Board.Offset(0, y - Level),
            scale = AnimationCurve.Constant(1),
            alpha = AnimationCurve.Through((0, 0), (0.03f, 1), (1, 1)), // hidden only in an empty vessel
        };

        // The surface is drawn level, and would tilt with the vessel.
        vessel.When(liquid.PouringStart).Hides(picture);
        vessel.When(liquid.PouringEnd).Shows(picture);
        vessel.When(liquid.DrinkingStart).Hides(picture);
        vessel.When(liquid.DrinkingEnd).Shows(picture);

        if (Foam is not null) liquid.topObject = AddLayer(vessel, "Foam", y - Level, Foam).Hidden().GameObject;
    }

    /// <summary>Sets the pictures to the colour and the amount of the liquid, for its first frame.</summary>
    internal static void Show(LiquidItem liquid)
    {
        Color color = liquid.currentColor;
        float fullness = liquid.maxVolume > 0 ? liquid.amount / liquid.maxVolume : 0;
        if (liquid.liqduiModuleLevels is { target: { } body } levels)
        {
            if (liquid.tintLevels) Piece.Wrap(body.GameObject).Tinted(color);
            levels.amount = fullness;
            levels.Update(angle: 0);
        }
        if (liquid.liquidModuleTransform is { target: { } surface } height)
        {
            Piece.Wrap(surface.GameObject).Tinted(color);
            height.amount = fullness;
        }
        if (liquid.topObject is { } foam) Piece.Wrap(foam).Tinted(color);
    }

    /// <param name="pictureY">The picture's y in the layer.</param>
    private static Piece AddLayer(Piece vessel, string name, float y, Picture picture, float pictureY = 0)
    {
        Piece layer = vessel.AddPivot(name, 0, y);
        layer.Put(picture, 0, pictureY).Renderer.SortingOrder = layer.Transform.SiblingIndex;
        return layer;
    }
}
