using static Content.Pictures.Sky;
using Kind = Framework.Extensions.WeatherRoomElementBase.WeatherElementType;

namespace Content;

/// <summary>
/// Adds what rain and snow leave behind outdoors: puddles, snow that covers the ground and other pictures, and a snowman. Most of it fades
/// in while the weather lasts, and out afterwards. <see cref="SnowOnEdges"/> has snow that grows in height, and <see cref="WeatherMemory"/>
/// saves how far everything has come.
/// </summary>
public static class Weathering
{
    private const float SECONDS_BETWEEN_COVERS = 6; // from the beginning of one to that of the next

    extension(Piece piece)
    {
        /// <summary>Lets snow cover this piece bit by bit.</summary>
        /// <param name="covers">From the first flakes to a thick cover. Each fades in over the one before.</param>
        public Piece SnowCovers(params Picture[] covers)
        {
            Piece snow = piece.AddGroup("Snow").Layers(covers);
            WeatherRoomOnGroundElement.WeatherElement[] stages = snow.AddFading(Kind.Snow).weatherElements; // one for each cover
            snow.IgnoredByLamps().IgnoredByFingers();
            foreach ((int index, WeatherRoomOnGroundElement.WeatherElement stage) in stages.Index())
            {
                stage.randomFadeTimeMultiplier = Exactly(1f / stages.Length); // of the time that a single cover would take
                stage.randomDelay = Exactly(index * SECONDS_BETWEEN_COVERS);
            }
            return piece;
        }

        /// <summary>Adds a distant view. A picture of the same view in winter fades in over it while it snows.</summary>
        public Piece AddVista(Picture fair, Picture snowy, float x, float y)
        {
            piece.Put(fair, x, y);
            piece.AddGroup("Snow", x, y).Layers(snowy).FadesInWith(Kind.Snow).IgnoredByLamps();
            return piece;
        }
    }

    extension(Backdrop scenery)
    {
        /// <summary>Lets snow cover the ground that was painted so far, from one end of the place to the other.</summary>
        public Backdrop AddSnowOnGround() => scenery.AddSnowStrip(SnowCover);

        /// <summary>Lets snow cover the ground on one side of a point at which the ground ends, as at a shore.</summary>
        /// <param name="end">The x of that point.</param>
        /// <param name="isToTheLeft">Whether the ground is to the left of that point.</param>
        /// <param name="depth">The depth of the ground, if the ground was given one.</param>
        public Backdrop AddSnowOnGroundEndingAt(float end, bool isToTheLeft, float? depth = null)
        {
            // The pictures show snow to the right of the end. For snow to the left, they are mirrored.
            Piece snow = scenery.AddGroup("Snow", end, scenery.Location.GroundLineY).AddTileStrip(SnowCover, 0, scenery.Location.Width);
            snow.Put(SnowCoverEnd);
            snow.Scaled(isToTheLeft ? -1 : 1, 1).FadesInWith(Kind.Snow).IgnoredByLamps();
            if (depth is { } groundDepth) snow.DrawnAsIfAtY(groundDepth);
            return scenery;
        }

        /// <summary>
        /// Keeps rain and snow out of water that is seen from its side: they end at the surface. The water reaches to the right end of the
        /// place.
        /// </summary>
        /// <param name="water">The picture whose shape the water has.</param>
        /// <param name="left">The x at which the water begins.</param>
        /// <param name="surface">The y of the surface.</param>
        public Backdrop EndsWeatherAt(Picture water, float left, float surface)
        {
            float scale = Board.Units(scenery.Location.Width - left) / water.DrawnArea.Width; // the water may well reach below the view
            SpriteMask mask = scenery.AddPivot("Depths", left, surface).Scaled(scale).Add<SpriteMask>();
            mask.Sprite = water;

            // This mask is for rain and snow only, which alone have this sorting order. Without the limits, the mask would also show other
            // things that their own masks hide.
            mask.HasCustomRange = true;
            mask.BackSortingLayerId = SortingLayers.INTERACTIVE;
            mask.BackSortingOrder = Precipitation.SORTING_ORDER - 1;
            mask.FrontSortingLayerId = SortingLayers.INTERACTIVE;
            mask.FrontSortingOrder = Precipitation.SORTING_ORDER;
            return scenery;
        }

        /// <summary>Lets a puddle grow in the rain. Drops make rings in it, and a touch makes it splash.</summary>
        public Backdrop AddPuddle(float x, float y, bool isLarge = true)
        {
            Piece puddle = scenery.AddGroup("Puddle", x, y).Layers(isLarge ? PuddleLarge : PuddleSmall);
            Piece rings = puddle.AddGroup("Rings");
            AnimationClip ripple = new AnimationClip("Ripple") { Loops = true }
                .Scale(AnimationClip.ITSELF, (0, 0.1f), (0.9f, 1.1f, Ease.OutQuad));
            rings.Put(PuddleRing, isLarge ? 30 : 8, -3).GameObject.Animate(ripple);
            rings.TouchArea(0, 0, width: isLarge ? 190 : 110, height: 44).Pressed()
                .Wobbles(puddle).Sounds(Sounds.Water.Splash).Puffs(Puff.Drops);

            // The puddle stays for a while after the rain. The rings, and with them the touch area, are only there while it rains.
            puddle.FadesInWith(Kind.Rain).InWeather(WeatherState.rain).Shows(rings);
            return scenery;
        }

        /// <summary>
        /// Adds a snowman, who is there while it snows. At a touch, he sneezes, and his hat flies off and comes down again.
        /// </summary>
        public Backdrop AddSnowman(float x, float y)
        {
            Piece spot = scenery.AddGroup("Snowman's spot", x, y).DrawnAsIfAtY(y);
            Piece snowman = spot.AddGroup("Snowman").CastsShadow(radiusX: 70, radiusY: 9).Layers(SnowmanBody);
            Piece head = snowman.AddGroup("Head", 0, -158).Layers(SnowmanHead);
            Piece hat = head.Put(SnowmanHat, -4, -62).Turned(-8);
            snowman.Pressed().Sounds(Sounds.Body.Sneeze).Swings(head, degrees: 12).Hops(hat, height: 110, seconds: 0.8f)
                .Spins(hat).Puffs(Precipitation.Flurry, 0, -190);
            spot.InWeather(WeatherState.snow).Shows(snowman).TurnedOn.Wobbles(snowman).Puffs(Precipitation.Flurry, 0, -90);
            return scenery;
        }

        /// <summary>Lets a picture of snow fade in along the whole place, such as the snowy hills over the green ones.</summary>
        internal Backdrop AddSnowStrip(Picture picture)
        {
            Piece snow = scenery.AddGroup("Snow").AddFullWidthStrip(scenery.Location, picture);
            snow.FadesInWith(Kind.Snow).IgnoredByLamps();
            return scenery;
        }
    }

    /// <summary>Fades in all pictures of this piece in one weather, and out in any other.</summary>
    private static Piece FadesInWith(this Piece piece, Kind weather)
    {
        piece.AddFading(weather);
        return piece;
    }

    /// <summary>Adds the component that fades in all pictures of this piece in one weather, and out in any other.</summary>
    /// <returns>The component, with an element for each picture, from back to front.</returns>
    private static WeatherRoomOnGroundElement AddFading(this Piece piece, Kind weather)
    {
        List<SpriteRenderer> sprites = piece.GameObject.GetComponentsBelow<SpriteRenderer>();
        WeatherRoomOnGroundElement fading = piece.Add<WeatherRoomOnGroundElement>();
        fading.flatLightReceiver = piece.GetOrAdd<FlatLightReceiver>();
        fading.weatherElements =
        [
            .. sprites.Select(sprite => new WeatherRoomOnGroundElement.WeatherElement
            {
                spriteRenderer = sprite,
                weatherType = weather,

                // By default, each picture fades at its own time and strength. Along a strip of tiles, that would show the seams.
                highestColorMin = Color.White,
                randomDelay = Vector2.Zero,
                randomFadeTimeMultiplier = Exactly(weather == Kind.Rain ? 0.4f : 1), // puddles fill faster than snow covers the ground
            }),
        ];
        return fading;
    }

    /// <summary>Returns a range for a random number that contains only this one.</summary>
    private static Vector2 Exactly(float value) => new(value, value);
}
