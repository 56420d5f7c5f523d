namespace Content;

/// <summary>
/// The pictures of a liquid in a vessel, such as a glass. They are drawn in white, are given the colour of the liquid, and have the same
/// pivot as the vessel.
/// </summary>
/// <param name="Body">The liquid in a full vessel. It stays level while the vessel tilts.</param>
/// <param name="Surface">The surface from above, with its middle at the pivot.</param>
/// <param name="Foam">The foam on the liquid of a full vessel.</param>
/// <param name="Level">Height of the surface in a full vessel, in pixels from the bottom of the liquid.</param>
public sealed record LiquidLook(Picture Body, Picture Surface, Picture? Foam, float Level)
{
    // How much of the body is shown in a full vessel, as a share of the level. It is a little more than all, so that its upper edge is
    // seen.
    private const float FULL_SHARE = 1.04f;

    /// <summary>
    /// Height of the vessel's rim, in pixels from the bottom of the liquid. While a full vessel tilts, its liquid reaches up to the rim. By
    /// default, this is the level.
    /// </summary>
    public float RimHeight { get; init; } = Level;

    /// <summary>Adds the pictures to a vessel, in front of those that it has so far, and lets a liquid move and colour them.</summary>
    /// <param name="bottomY">The bottom of the liquid. As y counts downwards, the surface of a full vessel is at a smaller y.</param>
    internal void AddTo(Piece vessel, LiquidItem liquid, float bottomY = 0)
    {
        float surfaceY = bottomY - Level;
        liquid.liqduiModuleLevels = AddBody(vessel, bottomY);
        liquid.liquidModuleTransform = AddSurface(vessel, liquid, bottomY, surfaceY);
        if (Foam is not null) liquid.topObject = AddLayer(vessel, "Foam", surfaceY, Foam).Layer.Hidden().GameObject;
    }

    /// <summary>Adds the liquid as it is seen from the side. The returned component cuts it off at the present level.</summary>
    private ModuleLiquidLevels AddBody(Piece vessel, float bottomY)
    {
        // The component turns the layer about its pivot, which therefore has to be half way up. In the layer, the picture is as much lower,
        // so that it still begins at the bottom.
        float halfWayUp = Level / 2;
        (Piece layer, Piece picture) = AddLayer(vessel, "Liquid", bottomY - halfWayUp, Body, pictureY: halfWayUp);
        picture.Scaled(1, RimHeight / Level); // what reaches above the level is only seen while the vessel tilts

        // The further the layer is from the camera, the more of it is drawn.
        float depthWhenFull = ModuleLiquidLevels.DepthOf(Board.Units(Level) * FULL_SHARE);
        return new() { target = layer.Transform, height = depthWhenFull };
    }

    /// <summary>Adds the surface as it is seen from above. The returned component moves it up and down with the level.</summary>
    private ModuleLiquidTransform AddSurface(Piece vessel, LiquidItem liquid, float bottomY, float surfaceY)
    {
        (Piece layer, Piece picture) = AddLayer(vessel, "Surface", bottomY, Surface);

        // The picture is a part of the vessel. It would tilt with that, while a real surface stays level.
        vessel.When(liquid.PouringStart).Hides(picture);
        vessel.When(liquid.PouringEnd).Shows(picture);
        vessel.When(liquid.DrinkingStart).Hides(picture);
        vessel.When(liquid.DrinkingEnd).Shows(picture);
        return new()
        {
            target = layer.Transform,
            minPosition = Board.Offset(0, bottomY),
            maxPosition = Board.Offset(0, surfaceY),
            scale = AnimationCurve.Constant(1),
            alpha = AnimationCurve.Through((0, 0), (0.03f, 1), (1, 1)), // hidden only in an empty vessel
        };
    }

    /// <summary>Adds a part with one picture, in front of all that the vessel has so far.</summary>
    /// <param name="pictureY">The picture's y in the layer.</param>
    private static (Piece Layer, Piece Picture) AddLayer(Piece vessel, string name, float y, Picture look, float pictureY = 0)
    {
        Piece layer = vessel.AddPivot(name, 0, y);
        Piece picture = layer.Put(look, 0, pictureY);
        picture.Renderer.SortingOrder = layer.Transform.SiblingIndex;
        return (layer, picture);
    }
}
