using Framework.Actions;
using Framework.Extensions;

namespace Framework.Custom;

public abstract partial class RodKeeper
{
    /// <summary>One fishing rod. A bait hangs on its line, and a fish hangs on the hook of the bait or of the line.</summary>
    /// <remarks>
    /// <see cref="DoFishing"/> lets the line down. When it is down, <see cref="RodRopeExecuteEnd"/> begins to call fish.
    /// <see cref="RevertFishingRod"/> brings the line up, for instance because a fish was caught. As soon as the line begins to come up,
    /// for whatever reason, <see cref="StopFishing"/> ends the rest.
    /// <para>
    /// Whether the line is down is saved, but not whether the rod fishes. So after a load, a line may be down that catches nothing until
    /// <see cref="DoFishing"/> is called again.
    /// </para>
    /// </remarks>
    public abstract class Rod
    {
        private const float SECONDS_BEFORE_NEXT_CAST = 0.7f; // long enough for a child to see that the hook is empty

        private readonly RodKeeper _keeper;
        private readonly Draggable _rod;
        private readonly ActionTransform? _reel; // lets the line down when it is executed, and brings it up when it is reverted
        private readonly Socket? _baitSocket;
        private readonly DraggableSocketHandler? _socketHandler; // tells which hand or holder the rod is in
        private bool _isFishing; // from DoFishing until the line comes up
        private Routine? _callingFish;

        // Each of these undoes some subscriptions when it is called.
        private Action? _forgetRod; // to the rod and its line: for as long as the rod is known
        private Action? _forgetHook; // to the hook: until another bait brings another hook
        private Action? _forgetCarriers; // to whoever carries the rod: while the line is down

        protected Rod(Draggable rod, RodKeeper keeper, Socket? baitSocket)
        {
            _rod = rod;
            _keeper = keeper;
            _baitSocket = baitSocket;
            _reel = rod.GetComponent<ActionTransform>();
            _socketHandler = rod.GetComponent<DraggableSocketHandler>();
        }

        /// <summary>The hand or the holder that the rod is in.</summary>
        protected Socket? Place => _socketHandler.OrNone()?.CurrentSocket;

        protected SocketHandlerBase? Bait => _baitSocket.OrNone()?.Elements.FirstOrDefault().OrNone();

        /// <summary>The socket that takes the fish. It may be a part of the bait, and is null then while the rod has no bait.</summary>
        protected abstract Socket? Hook { get; }

        protected abstract bool CanFishHere { get; }

        /// <summary>Whether the line is down or on its way down.</summary>
        protected bool IsDown => _reel is { isOn: true };

        /// <summary>
        /// Notices a fish that touches the hook, which is then caught. This is on while the line is down, and while a finger holds the hook
        /// into the water.
        /// </summary>
        private TriggerEvents? HookTrigger => _baitSocket.OrNone()?.GetComponentBelow<TriggerEvents>(includeInactive: true);

        internal bool Is(Draggable thing) => _rod == thing;

        /// <summary>Makes the rod answer what happens to it, its bait and its hook. Call this once, when the rod is complete.</summary>
        internal void SubscribeToEvents()
        {
            if (_reel is { m_transform: { } line })
            {
                line.OnRevertStart += StopFishing;

                // Unsubscribes when the keeper is destroyed, or earlier if the rod is forgotten.
                _forgetRod += _keeper.WhenGone(() => line.OnRevertStart -= StopFishing);
                _forgetRod += _keeper.WhenExecuted(line, RodRopeExecuteEnd);
            }
            _forgetRod += _keeper.WhenPutAway(_socketHandler, _ => DoFishing());
            _forgetRod += _keeper.WhenTakenOut(_socketHandler, _ => RevertFishingRod());
            _forgetRod += _keeper.WhenTapped(_rod, DoFishing);
            _forgetRod += _keeper.WhenPickedUp(_rod, () => _keeper.StartRoutine(IE_FishByHand()));
            _forgetRod += _keeper.WhenReceived(_baitSocket, _ => TakeBait());
            _forgetRod += _keeper.WhenRemoved(_baitSocket, _ => RevertFishingRod());
            ListenToHook();
        }

        /// <summary>Lets the line down, if the rod is where one can fish, and has a bait but no fish on it.</summary>
        internal void DoFishing()
        {
            if (_isFishing || _reel == null) return;
            bool hasCatch = Hook is { Count: > 0 };
            if (Bait == null || hasCatch || !CanFishHere) return;

            _isFishing = true;
            HookTrigger?.IsEnabled = true;
            foreach (Draggable carrier in FindCarriers()) _forgetCarriers += _keeper.WhenPickedUp(carrier, RevertFishingRod);
            _keeper.School.LowerLine(_reel);
        }

        /// <summary>Brings the line up.</summary>
        internal void RevertFishingRod()
        {
            if (IsDown) _reel!.Revert();
        }

        /// <summary>Brings the line up at once for a save, and lets it down again soon after.</summary>
        internal void Pause()
        {
            if (!_isFishing || _rod == null) return;
            RevertFishingRod();
            _reel!.m_transform.Position.Halt(finish: true); // the line is up at once
            _keeper.StartRoutine(IE_CastAgain());
        }

        /// <summary>Stops listening to everything, before the rod is forgotten.</summary>
        internal void UnSubscribeToEvents()
        {
            _forgetRod?.Invoke();
            _forgetHook?.Invoke();
            _forgetCarriers?.Invoke();
        }

        /// <summary>
        /// Finds everybody and everything that carries the rod, such as a person and the boat in which they sit. The line comes up when a
        /// finger moves one of them.
        /// </summary>
        protected virtual IEnumerable<Draggable> FindCarriers() =>
            _rod.GetComponentAbove<CharacterController>()?.GetComponent<Draggable>() is { } person ? [person] : [];

        /// <summary>The line has come down. From now on, the bait attracts fish.</summary>
        protected virtual void RodRopeExecuteEnd()
        {
            if (Hook is { } hook) _keeper.Restart(ref _callingFish, _keeper.School.IE_CallFishTo(hook));
        }

        /// <summary>The line begins to come up.</summary>
        private void StopFishing()
        {
            _isFishing = false;
            _keeper.StopRoutine(_callingFish);
            HookTrigger?.IsEnabled = false;
            _forgetCarriers?.Invoke();
            _forgetCarriers = null;
        }

        private void TakeBait()
        {
            ListenToHook(); // a new bait may have a hook of its own
            DoFishing();
        }

        /// <summary>Listens to the present hook, if there is one, and no longer to the former one.</summary>
        private void ListenToHook()
        {
            _forgetHook?.Invoke();
            _forgetHook = _keeper.WhenReceived(Hook, _ => RevertFishingRod());
            _forgetHook += _keeper.WhenRemoved(Hook, _ => _keeper.StartRoutine(IE_CastAgain()));
        }

        /// <summary>
        /// Lets the finger that carries the rod catch fish by holding the hook into the water. The line stays up meanwhile.
        /// </summary>
        private IEnumerator IE_FishByHand()
        {
            do
            {
                yield return null;
                bool canCatch = IsInHand() && Hook is { Count: 0 } emptyHook && _keeper.School.HasInWater(emptyHook.Transform);
                if (canCatch) _keeper.School.CallNearestFishTo(Hook!);

                // If the rod was just put where it fishes by itself, DoFishing has switched the trigger on already.
                if (!_isFishing) HookTrigger?.IsEnabled = canCatch;
            }
            while (IsInHand());
        }

        /// <summary>Returns whether a finger carries the rod.</summary>
        private bool IsInHand() => _rod != null && _rod.IsInHand;

        private IEnumerator IE_CastAgain()
        {
            yield return Wait.Seconds(SECONDS_BEFORE_NEXT_CAST);
            if (_rod != null) DoFishing();
        }
    }
}
