namespace Content;

/// <summary>Sets how pieces take the light of the hour and of lamps, and how they give light themselves.</summary>
/// <remarks>
/// Three components take part. A <see cref="FlatLightReceiver"/> colours the pictures of a piece by the light that falls on it. A
/// <see cref="FlatLightSource"/> is a lamp that lights the receivers near it. A <see cref="Lamplight"/> on the same lamp sets how strong
/// the source is, so that it is weaker by day.
/// </remarks>
public static class Lighting
{
    private const float FLOOR_LAMP_REACH = 3.5f; // units
    private const float SMALLEST_REACH_SHARE = 0.6f; // of a floor lamp's reach: even a tiny lamp lights whoever holds it

    // The strength of the lamp in a house or a stall, where that of a floor lamp is 1. The house itself keeps this share of its colours in
    // the dark.
    private const float LIGHT_INSIDE = 0.55f;

    private static readonly Asset<Material> _light =
        new("Materials/Light", () => new Material(Shader.Find(Shader.GLOWING_PARTICLES)!));

    extension(Piece piece)
    {
        /// <summary>Lets lamps light this piece. Toys, and groups that are added to a place itself, are lit by lamps anyway.</summary>
        public Piece LitByLamps()
        {
            piece.GetOrAdd<FlatLightReceiver>();
            return piece;
        }

        /// <summary>
        /// Keeps lamps from lighting this piece. This is for something so large that a lamp beside it would brighten all of it at once.
        /// </summary>
        public Piece IgnoredByLamps()
        {
            piece.GetOrAdd<FlatLightReceiver>().receiveSources = 0;
            return piece;
        }

        /// <summary>
        /// Gives a wall or a floor the light of a room, for the <see cref="Place.Sheltered"/> part of an outdoor place. Furniture, toys and
        /// people have that light there anyway.
        /// </summary>
        public Piece InIndoorLight()
        {
            piece.GetOrAdd<FlatLightReceiver>().ambientOverride = EnvironmentType.Indoors;
            return piece;
        }

        /// <summary>Makes this piece keep its colours in the dark, as a flame or a screen does.</summary>
        /// <param name="amount">How much of its colours it keeps: 0 none, 1 all.</param>
        public Piece Glowing(float amount = 1)
        {
            piece.GetOrAdd<FlatLightReceiver>().SelfLight = amount;
            return piece;
        }

        /// <summary>Draws the pictures of this piece as light, which brightens whatever is behind them.</summary>
        /// <param name="strength">From 0 for no light to 1.</param>
        public Piece MadeOfLight(float strength = 0.4f)
        {
            foreach (SpriteRenderer renderer in piece.GameObject.GetComponentsBelow<SpriteRenderer>(includeInactive: true))
            {
                renderer.SharedMaterial = _light;
                renderer.Color = Color.White.WithAlpha(strength);
            }
            return piece;
        }

        /// <summary>
        /// Draws the pictures of this piece as the light of a lamp, which is faint by day. It also lights the people and things around it.
        /// </summary>
        /// <param name="strength">How strongly it lights what is near: 1 for a floor lamp.</param>
        /// <param name="glow">How bright its own pictures are in the dark, from 0 to 1.</param>
        public Piece ActsAsLamplight(float reachInUnits, float strength = 1, float glow = 0.4f)
        {
            Lamplight light = piece.MadeOfLight(glow).LightsSurroundings(reachInUnits, strength).GetOrAdd<Lamplight>();
            light.pool = [.. piece.GameObject.GetComponentsBelow<SpriteRenderer>(includeInactive: true)];
            light.glow = glow;
            return piece;
        }

        /// <summary>Adds the warm light of a lamp. While it is shown, it brightens what is near in the dark.</summary>
        /// <param name="size">Size of the light: 1 for that of a floor lamp.</param>
        public Piece AddLight(float x, float y, float size = 1)
        {
            Piece light = piece.AddGroup("Light", x, y).IgnoredByFingers().Glowing();
            light.Put(Pictures.LivingRoom.LampLight).Scaled(size).IgnoredByFingers(); // so the glow doesn't count for a lantern's outline
            return light.ActsAsLamplight(FLOOR_LAMP_REACH * MathF.Max(size, SMALLEST_REACH_SHARE));
        }

        /// <summary>
        /// Adds a lamp inside a stall, or a house that is open in front. It comes on when night falls, and lights the house and whoever is
        /// inside. The light is drawn over all parts that were added before. So add a part of the front that should stay dark after this
        /// call, and make it <see cref="IgnoredByLamps"/>.
        /// </summary>
        /// <param name="y">Position of the lamp, which hangs in the middle of the house: negative, as the pivot is at the foot.</param>
        /// <returns>A switch that is on while the lamp is.</returns>
        public Switch AddLampInside(float y, float size = 1)
        {
            Piece lamp = piece.AddLight(0, y, size);
            lamp.GetOrAdd<Lamplight>().strength = LIGHT_INSIDE;

            // The light fills the house: as far above the lamp as below it, where the floor is.
            float heightAboveFloor = -Board.Units(y);
            FlatLightSource source = lamp.GetOrAdd<FlatLightSource>();
            source.type = FlatLightSource.LightType.RectangleArea;
            source.area = new(piece.Outline.Width, 2 * heightAboveFloor);
            return piece.Glowing(LIGHT_INSIDE).AtNight().Shows(lamp);
        }

        /// <summary>
        /// Makes this piece light the people and things around it in the dark, for as long as the piece is shown. Call this only once.
        /// </summary>
        /// <param name="strength">1 for a floor lamp.</param>
        public Piece LightsSurroundings(float reachInUnits, float strength = 1)
        {
            FlatLightSource source = piece.Add<FlatLightSource>();
            source.color = Climate.LampLight;
            source.radius = reachInUnits;
            source.intensity = strength; // until the Lamplight adapts it to the dark
            piece.Add<Lamplight>().strength = strength;
            return piece;
        }

        /// <summary>Adds a light that makes the whole room lighter or darker while it is shown.</summary>
        /// <param name="amount">From −1 for the darkest room to 1 for the lightest.</param>
        public Piece AddRoomLight(float amount)
        {
            Piece light = piece.AddGroup("Room light");
            light.Add<FlatLightAmbient>().amount = amount;
            return light;
        }
    }
}
