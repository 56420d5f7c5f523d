namespace Content.Water;

/// <summary>What fish get caught by.</summary>
public static class FishHooks
{
    /// <summary>The tag of a landing net.</summary>
    internal static readonly Asset<SocketTag> NetTag = SocketTagValues.DefineTag("LANDING_NET");

    /// <summary>That of a bucket.</summary>
    internal static readonly Asset<SocketTag> BucketTag = SocketTagValues.DefineTag("FISH_BUCKET");

    // Degrees: with its nose up.
    private const float HANGS = 90;
    private const float STANDS = 70;
    private const float BELOW_THE_HOOK = 0.5f; // units
    private const float LONGER_THAN_HIGH = 0.27f; // units

    extension(Toy fish)
    {
        /// <summary>It comes to a hook with that bait, and hangs there by its nose. It also lies in nets and buckets.</summary>
        public Toy LikesBait(Bait bait)
        {
            fish.Root.GetOrAdd<DataHolderString>().values = [bait.Name];
            var onHook = new SocketHandlerTagData(Bait.HookTag).With(Effect.Rotation, HANGS).With(Effect.Offset, 0, -BELOW_THE_HOOK);
            var inBucket = new SocketHandlerTagData(BucketTag).With(Effect.Rotation, STANDS).With(Effect.Offset, 0, LONGER_THAN_HIGH);
            return fish.Tagged(NetTag).Tagged(onHook, inBucket);
        }
    }

    extension(Piece owner)
    {
        /// <summary>Adds a place that takes a fish which touches it in the water, while its trigger is enabled.</summary>
        internal TriggerEvents AddFishHook(string bait, float x, float y, SocketTag? tag, float radius)
        {
            Holder place = new Holder(owner.Thing("Hook", x, y), Board.Box(0, 0, 1, 1), tag)
                .WithoutPreview().ClosedToFingers(); // only fish find it
            place.GetOrAdd<DataHolderString>().values = [bait];
            FishHook hook = place.Add<FishHook>();

            TriggerEvents feeler = place.RoundSensor(Board.Units(radius), LayerTable.OBJECT_WITH_SELF);
            feeler.AddVisitors().enterSendTarget.WireCall(fish => hook.Catch(fish));
            feeler.IsEnabled = false;
            place.Received.Sounds(Sounds.Water.Splash).Puffs(Puff.Drops);
            return feeler;
        }
    }
}
