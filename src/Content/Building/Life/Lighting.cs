namespace Content;

/// <summary>How pieces take the light of the hour, and give light of their own.</summary>
public static class Lighting
{
    private const float REACH = 3.5f;
    private const float LIT_INSIDE = 0.55f;

    private static readonly Asset<Material> _light =
        new("Materials/Light", () => new Material(Shader.Find(Shader.GLOWING_PARTICLES)!));

    extension(Piece piece)
    {
        /// <summary>Lamps light it by itself. Every toy and every thing of a place is, without asking.</summary>
        public Piece Lit()
        {
            piece.Own<FlatLightReceiver>();
            return piece;
        }

        /// <summary>Only the hour lights it: it is so large that a lamp beside it would brighten all of it at once.</summary>
        public Piece BeyondLamps()
        {
            piece.Own<FlatLightReceiver>().receiveSources = 0;
            return piece;
        }

        /// <summary>
        /// For walls and floors in the <see cref="Place.Sheltered"/> part of a place. All else has the light of where it is.
        /// </summary>
        public Piece UnderRoof()
        {
            piece.Own<FlatLightReceiver>().ambientOverride = EnvironmentType.Indoors;
            return piece;
        }

        /// <summary>It keeps its colours in the dark: a flame, a screen, a lit shade.</summary>
        public Piece Glowing(float amount = 1)
        {
            piece.Own<FlatLightReceiver>().SelfLight = amount;
            return piece;
        }

        /// <summary>Its pictures are light: they brighten what is behind them, and never darken it.</summary>
        public Piece OfLight(float strength = 0.4f)
        {
            foreach (SpriteRenderer renderer in piece.GameObject.GetComponentsBelow<SpriteRenderer>(includeInactive: true))
            {
                renderer.SharedMaterial = _light;
                renderer.Color = Color.White.WithAlpha(strength);
            }
            return piece;
        }

        /// <summary>The same for a lamp, which also <see cref="Brightens"/>: by day, only its glass is seen to glow.</summary>
        public Piece Lamplight(float reach, float strength = 1, float glow = 0.4f)
        {
            Lamplight light = piece.OfLight(glow).Brightens(reach, strength).Own<Lamplight>();
            light.pool = [.. piece.GameObject.GetComponentsBelow<SpriteRenderer>(includeInactive: true)];
            light.glow = glow;
            return piece;
        }

        /// <summary>Adds a pool of warm light that brightens what is near in the dark, while it is shown.</summary>
        /// <param name="size">1 is a floor lamp's.</param>
        public Piece Light(float x, float y, float size = 1)
        {
            Piece light = piece.Thing("Light", x, y).Unmeasured().Glowing();
            light.Put(Pictures.LivingRoom.LampLight).Scaled(size).Unmeasured(); // or a bag would stand a lantern up about it
            return light.Lamplight(REACH * MathF.Max(size, 0.6f));
        }

        /// <summary>
        /// Adds the lamp of a stall, or of a house that is open in front, which comes on when night falls. It lights the house and
        /// whoever is in it, but not a front that is added after it and <see cref="BeyondLamps"/>.
        /// </summary>
        public Switch LampInside(float y, float size = 1)
        {
            Piece lamp = piece.Light(0, y, size);
            lamp.Own<Lamplight>().strength = LIT_INSIDE;
            FlatLightSource source = lamp.Own<FlatLightSource>();
            source.type = FlatLightSource.LightType.RectangleArea;
            source.area = new(piece.Outline.Width, -2 * Board.Units(y));
            return piece.Glowing(LIT_INSIDE).AtNight().Shows(lamp);
        }

        /// <summary>While it is shown in the dark, it gives lamplight to the people and things so many units around it.</summary>
        public Piece Brightens(float reach, float strength = 1)
        {
            FlatLightSource source = piece.Add<FlatLightSource>();
            source.color = Climate.LampLight;
            source.radius = reach;
            source.intensity = strength;
            piece.Add<Lamplight>().strength = strength;
            return piece;
        }

        /// <summary>Adds what, while it is shown, makes the whole room lighter (up to 1) or darker (down to −1).</summary>
        public Piece RoomLight(float amount)
        {
            Piece light = piece.Thing("Room light");
            light.Add<FlatLightAmbient>().amount = amount;
            return light;
        }
    }
}
