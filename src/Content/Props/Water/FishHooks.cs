namespace Content.Water;

/// <summary>Makes toys that can be caught like fish, and the hooks and nets that catch them.</summary>
public static class FishHooks
{
    /// <summary>The tag of a landing net.</summary>
    internal static readonly Asset<SocketTag> NetTag = SocketTagValues.DefineTag("LANDING_NET");

    /// <summary>The tag of a bucket for fish.</summary>
    internal static readonly Asset<SocketTag> BucketTag = SocketTagValues.DefineTag("FISH_BUCKET");

    // How a caught fish is turned and moved, with its nose up.
    private const float ANGLE_ON_HOOK = 90; // degrees
    private const float ANGLE_IN_BUCKET = 70; // degrees
    private const float BELOW_HOOK = 0.5f; // units
    private const float ABOVE_BUCKET_BOTTOM = 0.27f; // units by which a fish is lifted, since it is taller upright than lying down

    extension(Toy fish)
    {
        /// <summary>
        /// Makes a fish come to hooks with a bait that it likes. It hangs on the hook by its nose, and can be put into nets and buckets.
        /// </summary>
        public Toy LikesBait(Bait bait)
        {
            fish.Root.GetOrAdd<DataHolderString>().values = [bait.Name];
            SocketHandlerTagData onHook =
                new SocketHandlerTagData(Bait.HookTag).With(Effect.Rotation, ANGLE_ON_HOOK).With(Effect.Offset, 0, -BELOW_HOOK);
            SocketHandlerTagData inBucket =
                new SocketHandlerTagData(BucketTag).With(Effect.Rotation, ANGLE_IN_BUCKET).With(Effect.Offset, 0, ABOVE_BUCKET_BOTTOM);
            return fish.FitsInto(NetTag).FitsInto(onHook, inBucket);
        }
    }

    extension(Piece owner)
    {
        /// <summary>Adds a hook, which catches fish that touch it in the water.</summary>
        /// <param name="bait">The bait that a fish must like to be caught. All fish like the special one.</param>
        /// <param name="tag">The tag of the socket. Only things with this tag hang on the hook.</param>
        /// <param name="radius">How near a fish must come, in pixels.</param>
        /// <returns>The trigger that notices the fish. It is off at first, and has to be enabled while the hook should catch any.</returns>
        internal TriggerEvents AddFishHook(Bait bait, float x, float y, SocketTag? tag, float radius)
        {
            // Fingers can't let anything go on the hook, so its zone needs hardly any size.
            Holder place = new Holder(owner.AddGroup("Hook", x, y), Board.Box(0, 0, width: 1, height: 1), tag).WithoutPreview()
                .ClosedToFingers();
            place.GetOrAdd<DataHolderString>().values = [bait.Name]; // the hook compares this name with that on the fish
            FishHook hook = place.Add<FishHook>();

            TriggerEvents trigger = place.AddRoundSensor(Board.Units(radius), LayerTable.OBJECT_WITH_SELF);
            FrameworkEventTransform touched = trigger.AddVisitors().enterSendTarget;
            touched.WireCall(fish => hook.Catch(fish));
            trigger.IsEnabled = false;
            place.Received.Sounds(Sounds.Water.Splash).Puffs(Puff.Drops);
            return trigger;
        }
    }
}
