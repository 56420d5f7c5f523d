using static Content.Pictures.Sky;
using Kind = Framework.Extensions.WeatherRoomElementBase.WeatherElementType;

namespace Content;

/// <summary>What rain and snow leave behind outdoors. It grows while they last, and the room remembers how far.</summary>
public static class Weathering
{
    private const float LOWEST_CAP = 0.1f; // of its full height
    private const float COVER_EVERY = 6; // seconds

    private static readonly Picture[] _caps = [SnowCapShort, SnowCapMiddle, SnowCapLong];

    extension(Piece piece)
    {
        /// <summary>Snow grows along that upper edge of it.</summary>
        public Piece SnowCap(float left, float right, float y) => piece.SnowAlong(new Vector2(left, y), new Vector2(right, y));

        /// <summary>Snow gathers on it: from the first flakes to a thick cover, each picture over the one before.</summary>
        public Piece SnowCovers(params Picture[] covers)
        {
            Piece snow = piece.Thing("Snow").Layers(covers).FadingIn(Kind.Snow).IgnoredByLamps().IgnoredByFingers();
            WeatherRoomOnGroundElement.WeatherElement[] stages = snow.GetOrAdd<WeatherRoomOnGroundElement>().weatherElements;
            foreach ((int index, WeatherRoomOnGroundElement.WeatherElement stage) in stages.Index())
            {
                stage.randomFadeTimeMultiplier = new Vector2(1f / stages.Length);
                stage.randomDelay = new Vector2(index * COVER_EVERY);
            }
            return piece;
        }

        /// <summary>Snow grows on both slopes of a gable.</summary>
        public Piece SnowOnRoof(float left, float right, float eavesY, float ridgeY)
        {
            var ridge = new Vector2((left + right) / 2, ridgeY);
            piece.SnowAlong(new Vector2(left, eavesY), ridge).SnowAlong(ridge, new Vector2(right, eavesY));
            Vector2 share = new(MathF.Min(1, (right - left) / 400), 1); // on a small tower it would stick out like a brim
            return piece.Growing(piece.Put(SnowStripRidge, ridge.X, ridge.Y + 4), SnowStripRidge.DrawnArea.Size * share);
        }

        /// <summary>Adds a distant view, over which its wintry twin fades in while it snows.</summary>
        public Piece Vista(Picture fair, Picture snowy, float x, float y)
        {
            piece.Put(fair, x, y);
            piece.Thing("Snow", x, y).Layers(snowy).FadingIn(Kind.Snow).IgnoredByLamps();
            return piece;
        }

        /// <summary>Under that edge icicles grow in the snow, and it drips in the rain. For scenery only.</summary>
        public Piece Eaves(float left, float right, float y)
        {
            float middle = (left + right) / 2;
            float width = Board.Units(right - left);
            piece.Growing(piece.Put(Icicles, middle, y), new Vector2(width, Icicles.DrawnArea.Height));
            ParticleSystem drips = Climate.Drips(piece.Thing("Drips", middle, y).GameObject, width);
            WeatherRoomParticleElement wet = piece.GetOrAdd<WeatherRoomParticleElement>();
            wet.weatherElements = [.. wet.weatherElements, new() { particleSystem = drips, weatherType = Kind.Rain }];
            return piece;
        }

        private Piece SnowAlong(Vector2 from, Vector2 to)
        {
            Vector2 middle = (from + to) / 2;
            Vector2 way = to - from;
            float length = Board.Units(way.Length());
            Picture cap = _caps.MinBy(each => MathF.Abs(MathF.Log(each.DrawnArea.Width / length)))!;
            Piece snow = piece.Put(cap, middle.X, middle.Y).Turned(way.Heading());
            return piece.Growing(snow, new Vector2(length, cap.DrawnArea.Height * MathF.Min(1, 0.4f + length / 3)));
        }

        private Piece Growing(Piece snow, Vector2 fullSize)
        {
            SpriteRenderer sprite = snow.IgnoredByFingers().Renderer;
            sprite.DrawMode = SpriteDrawMode.Sliced;
            Vector2 firstSize = fullSize * new Vector2(1, LOWEST_CAP);
            WeatherRoomInAirElement growth = piece.GetOrAdd<WeatherRoomInAirElement>();
            growth.weatherElements =
            [
                .. growth.weatherElements,
                new() { spriteRenderer = sprite, minSpriteRendererSize = firstSize, maxSpriteRendererSize = fullSize },
            ];
            return piece;
        }
    }

    extension(Backdrop scenery)
    {
        /// <summary>Snow covers what is painted so far below the ground line.</summary>
        public Backdrop SnowOnGround() => scenery.SnowAllAlong(SnowCover);

        /// <summary>The same to one side of there, where the ground ends in the air or runs into water.</summary>
        /// <param name="depth">That of the ground, if it was given one.</param>
        public Backdrop SnowOnGround(float end, bool isToTheLeft, float? depth = null)
        {
            Piece snow = scenery.Thing("Snow", end, scenery.Location.GroundLine).Strip(SnowCover, 0, scenery.Location.Width);
            snow.Put(SnowCoverEnd);
            snow.Scaled(isToTheLeft ? -1 : 1, 1).FadingIn(Kind.Snow).IgnoredByLamps();
            if (depth is { } ground) snow.AtDepth(ground);
            return scenery;
        }

        /// <summary>From there to the right end is water, seen from its side: rain and snow end at its surface.</summary>
        public Backdrop EndsWeatherAt(Picture water, float left, float surface)
        {
            float size = Board.Units(scenery.Location.Width - left) / water.DrawnArea.Width; // it is deeper than the view, too
            SpriteMask mask = scenery.Joint("Depths", left, surface).Scaled(size).Add<SpriteMask>();
            // Without a range it would uncover what other masks hide.
            mask.Sprite = water;
            mask.HasCustomRange = true;
            mask.BackSortingLayerId = SortingLayers.INTERACTIVE;
            mask.BackSortingOrder = Climate.SORTING_ORDER - 1;
            mask.FrontSortingLayerId = SortingLayers.INTERACTIVE;
            mask.FrontSortingOrder = Climate.SORTING_ORDER;
            return scenery;
        }

        /// <summary>A puddle gathers there in the rain; a touch makes it splash.</summary>
        public Backdrop Puddle(float x, float y, bool isLarge = true)
        {
            Piece puddle = scenery.Thing("Puddle", x, y).Layers(isLarge ? PuddleLarge : PuddleSmall);
            Piece rings = puddle.Thing("Rings");
            rings.Put(PuddleRing, isLarge ? 30 : 8, -3).GameObject
                .Animate(new AnimationClip("Ripple") { Loops = true }.Scale("", (0, 0.1f), (0.9f, 1.1f, Ease.OutQuad)));
            rings.TouchArea(0, 0, isLarge ? 190 : 110, 44).Pressed().Wobbles(puddle).Sounds(Sounds.Water.Splash)
                .Puffs(Puff.Drops);
            puddle.FadingIn(Kind.Rain).InWeather(WeatherState.rain).Shows(rings);
            return scenery;
        }

        /// <summary>A snowman stands there while it snows. A touch makes him sneeze, and his hat flies off.</summary>
        public Backdrop Snowman(float x, float y)
        {
            Piece spot = scenery.Thing("Snowman's spot", x, y).AtDepth(y);
            Piece snowman = spot.Thing("Snowman").Shadow(70, 9).Layers(SnowmanBody);
            Piece head = snowman.Thing("Head", 0, -158).Layers(SnowmanHead);
            Piece hat = head.Put(SnowmanHat, -4, -62).Turned(-8);
            snowman.Pressed().Sounds(Sounds.Body.Sneeze).Swings(head, degrees: 12).Hops(hat, height: 110, seconds: 0.8f)
                .Spins(hat).Puffs(Climate.Flurry, 0, -190);
            spot.InWeather(WeatherState.snow).Shows(snowman).TurnedOn.Wobbles(snowman).Puffs(Climate.Flurry, 0, -90);
            return scenery;
        }

        internal Backdrop SnowAllAlong(Picture picture)
        {
            Piece snow = scenery.Thing("Snow").StripAlong(scenery.Location, picture);
            snow.FadingIn(Kind.Snow).IgnoredByLamps();
            return scenery;
        }
    }

    /// <summary>Lets the weather find what grows below the root of one of a place's two scenes.</summary>
    internal static void ExposeToWeather(this Piece root) =>
        root.Add<CrossSceneIdentifier>().Guid = CrossSceneIdentifier.IdentityOf(root.GameObject.Name);

    /// <summary>The room keeps how far the weather has got below the root of that name.</summary>
    internal static void RememberWeatherOn(this Stage room, string root) =>
        room.Add<WeatherRoomElementSaver>().weatherElementsParent = new(CrossSceneIdentifier.IdentityOf(root));

    // All its pictures in step, or a strip would show its seams.
    private static Piece FadingIn(this Piece piece, Kind kind)
    {
        List<SpriteRenderer> sprites = piece.GameObject.GetComponentsBelow<SpriteRenderer>();
        WeatherRoomOnGroundElement fading = piece.Add<WeatherRoomOnGroundElement>();
        fading.flatLightReceiver = piece.GetOrAdd<FlatLightReceiver>();
        fading.weatherElements =
        [
            .. sprites.Select(sprite => new WeatherRoomOnGroundElement.WeatherElement
            {
                spriteRenderer = sprite,
                weatherType = kind,
                highestColorMin = Color.White,
                randomDelay = Vector2.Zero,
                randomFadeTimeMultiplier = new Vector2(kind == Kind.Rain ? 0.4f : 1),
            }),
        ];
        return piece;
    }
}
