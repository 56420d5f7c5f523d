using static Content.Pictures.Sky;
using Kind = Framework.Extensions.WeatherRoomElementBase.WeatherElementType;

namespace Content;

/// <summary>
/// Adds snow on roofs, walls and other edges, and icicles below them. They grow in height while it snows, and shrink afterwards.
/// </summary>
public static class SnowOnEdges
{
    private const float FIRST_SNOW_HEIGHT = 0.1f; // of the full height
    private const float WIDE_ROOF = 400; // pixels; on narrower roofs, the snow on the ridge is narrower too

    private static readonly Picture[] _snowCaps = [SnowCapShort, SnowCapMiddle, SnowCapLong];

    extension(Piece piece)
    {
        /// <summary>Lets snow grow along a level upper edge, such as that of a wall.</summary>
        public Piece AddSnowOnEdge(float left, float right, float y) => piece.AddSnowOnSlope(new Vector2(left, y), new Vector2(right, y));

        /// <summary>Lets snow grow on both slopes of a gable roof.</summary>
        public Piece AddSnowOnRoof(float left, float right, float eavesY, float ridgeY)
        {
            var ridge = new Vector2((left + right) / 2, ridgeY);
            piece.AddSnowOnSlope(new Vector2(left, eavesY), ridge);
            piece.AddSnowOnSlope(ridge, new Vector2(right, eavesY));

            // Covers the gap between the two slopes. On a small tower, its full width would stick out like the brim of a hat.
            Piece snowOnRidge = piece.Put(SnowStripRidge, ridge.X, ridge.Y + 4);
            float widthShare = MathF.Min(1, (right - left) / WIDE_ROOF);
            return piece.LetGrow(snowOnRidge, SnowStripRidge.DrawnArea.Size * new Vector2(widthShare, 1));
        }

        /// <summary>
        /// Lets icicles grow below the edge of a roof in the snow, and drops fall from that edge in the rain. Use this only for scenery,
        /// and not for furniture, because the particle system of the drops can't be saved.
        /// </summary>
        public Piece AddEaves(float left, float right, float y)
        {
            float middle = (left + right) / 2;
            float widthInUnits = Board.Units(right - left);
            piece.LetGrow(piece.Put(Icicles, middle, y), new Vector2(widthInUnits, Icicles.DrawnArea.Height));

            ParticleSystem drips = Precipitation.AddDrips(piece.AddGroup("Drips", middle, y).GameObject, widthInUnits);
            WeatherRoomParticleElement rain = piece.GetOrAdd<WeatherRoomParticleElement>();
            rain.weatherElements = [.. rain.weatherElements, new() { particleSystem = drips, weatherType = Kind.Rain }];
            return piece;
        }

        /// <summary>Lets snow grow along a straight edge, which may be a slope.</summary>
        private Piece AddSnowOnSlope(Vector2 from, Vector2 to)
        {
            Vector2 middle = (from + to) / 2;
            Vector2 way = to - from;
            float lengthInUnits = Board.Units(way.Length());

            // The cap whose width has to be stretched or squeezed least.
            Picture cap = _snowCaps.MinBy(each => MathF.Abs(MathF.Log(each.DrawnArea.Width / lengthInUnits)))!;
            float heightShare = MathF.Min(1, 0.4f + lengthInUnits / 3); // on edges of less than 1.8 units, the snow is lower

            Piece snow = piece.Put(cap, middle.X, middle.Y).Turned(way.Heading());
            return piece.LetGrow(snow, new Vector2(lengthInUnits, cap.DrawnArea.Height * heightShare));
        }

        /// <summary>Makes a picture of snow or ice grow in height while it snows.</summary>
        /// <param name="fullSize">In units.</param>
        /// <returns>This piece.</returns>
        private Piece LetGrow(Piece snow, Vector2 fullSize)
        {
            SpriteRenderer sprite = snow.IgnoredByFingers().Renderer;
            sprite.DrawMode = SpriteDrawMode.Sliced; // keeps the ends of the picture in shape when its size changes
            Vector2 firstSize = fullSize * new Vector2(1, FIRST_SNOW_HEIGHT);
            WeatherRoomInAirElement growth = piece.GetOrAdd<WeatherRoomInAirElement>();
            growth.weatherElements =
            [
                .. growth.weatherElements,
                new() { spriteRenderer = sprite, minSpriteRendererSize = firstSize, maxSpriteRendererSize = fullSize },
            ];
            return piece;
        }
    }
}
