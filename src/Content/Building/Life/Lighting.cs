namespace Content;

/// <summary>Sets how pieces take the light of the hour and of lamps, and how they give light themselves.</summary>
public static class Lighting
{
    private const float FLOOR_LAMP_REACH = 3.5f; // units
    private const float INSIDE_STRENGTH = 0.55f; // of the light in a house or a stall, which is dimmer than a floor lamp

    private static readonly Asset<Material> _light =
        new("Materials/Light", () => new Material(Shader.Find(Shader.GLOWING_PARTICLES)!));

    extension(Piece piece)
    {
        /// <summary>Lets lamps light this piece by itself. Every toy and every thing in a place is lit so already.</summary>
        public Piece LitByLamps()
        {
            piece.GetOrAdd<FlatLightReceiver>();
            return piece;
        }

        /// <summary>
        /// Keeps lamps from lighting this piece, which is so large that a lamp beside it would brighten all of it at once.
        /// </summary>
        public Piece IgnoredByLamps()
        {
            piece.GetOrAdd<FlatLightReceiver>().receiveSources = 0;
            return piece;
        }

        /// <summary>
        /// Gives the light of a room to a wall or a floor in the <see cref="Place.Sheltered"/> part of a place. Everything else there has
        /// it already.
        /// </summary>
        public Piece InIndoorLight()
        {
            piece.GetOrAdd<FlatLightReceiver>().ambientOverride = EnvironmentType.Indoors;
            return piece;
        }

        /// <summary>Makes this piece keep its colours in the dark, as a flame or a screen does.</summary>
        /// <param name="amount">1 keeps them wholly, and 0 not at all.</param>
        public Piece Glowing(float amount = 1)
        {
            piece.GetOrAdd<FlatLightReceiver>().SelfLight = amount;
            return piece;
        }

        /// <summary>Turns the pictures of this piece into light, which brightens what is behind them.</summary>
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
        /// Turns the pictures of this piece into the light of a lamp, which also <see cref="LightsSurroundings"/> what is near. By day, it
        /// is faint.
        /// </summary>
        /// <param name="reachInUnits">In units.</param>
        /// <param name="strength">How strongly it lights others.</param>
        /// <param name="glow">How bright the pictures are in the dark.</param>
        public Piece ActsAsLamplight(float reachInUnits, float strength = 1, float glow = 0.4f)
        {
            Lamplight light = piece.MadeOfLight(glow).LightsSurroundings(reachInUnits, strength).GetOrAdd<Lamplight>();
            light.pool = [.. piece.GameObject.GetComponentsBelow<SpriteRenderer>(includeInactive: true)];
            light.glow = glow;
            return piece;
        }

        /// <summary>Adds the warm light of a lamp. While it is shown, it brightens what is near in the dark.</summary>
        /// <param name="size">1 for that of a floor lamp.</param>
        public Piece AddLight(float x, float y, float size = 1)
        {
            Piece light = piece.AddGroup("Light", x, y).IgnoredByFingers().Glowing();
            light.Put(Pictures.LivingRoom.LampLight).Scaled(size).IgnoredByFingers(); // or a lantern would be too large for a bag
            return light.ActsAsLamplight(FLOOR_LAMP_REACH * MathF.Max(size, 0.6f));
        }

        /// <summary>
        /// Adds a lamp inside a stall, or a house that is open in front. It comes on when night falls, and lights the house and whoever is
        /// in there. To leave out a part of the front, add that later and <see cref="IgnoredByLamps"/>.
        /// </summary>
        public Switch AddLampInside(float y, float size = 1)
        {
            Piece lamp = piece.AddLight(0, y, size);
            lamp.GetOrAdd<Lamplight>().strength = INSIDE_STRENGTH;
            FlatLightSource source = lamp.GetOrAdd<FlatLightSource>();
            source.type = FlatLightSource.LightType.RectangleArea;
            source.area = new(piece.Outline.Width, -2 * Board.Units(y));
            return piece.Glowing(INSIDE_STRENGTH).AtNight().Shows(lamp);
        }

        /// <summary>Makes this piece light the people and things around it in the dark, while it is shown.</summary>
        /// <param name="reachInUnits">In units.</param>
        public Piece LightsSurroundings(float reachInUnits, float strength = 1)
        {
            FlatLightSource source = piece.Add<FlatLightSource>();
            source.color = Climate.LampLight;
            source.radius = reachInUnits;
            source.intensity = strength;
            piece.Add<Lamplight>().strength = strength;
            return piece;
        }

        /// <summary>Adds a light that changes the whole room while it is shown.</summary>
        /// <param name="amount">Up to 1 for a lighter room, and down to −1 for a darker one.</param>
        public Piece AddRoomLight(float amount)
        {
            Piece light = piece.AddGroup("Room light");
            light.Add<FlatLightAmbient>().amount = amount;
            return light;
        }
    }
}
