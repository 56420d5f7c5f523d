using Framework.Actions;
using Framework.Extensions;

namespace Framework.Custom;

public abstract partial class RodKeeper
{
    /// <summary>One rod. Its line carries a bait, and that a hook.</summary>
    public abstract class Rod
    {
        private const float NEXT_CAST_AFTER = 0.7f; // seconds: one sees that the hook is empty

        private readonly RodKeeper _rodOwner;
        private readonly Draggable _rod;
        private readonly ActionTransform? rodActionTransform; // lowers the line's end
        private readonly Socket? _baitSocket;
        private readonly DraggableSocketHandler? _rodSocketHandler;
        private bool goingInWater;
        private Routine? _bite;
        private Action? _forgetRod;
        private Action? _forgetHook;
        private Action? _forgetCompany;

        protected Rod(Draggable rod, RodKeeper owner, Socket? baitSocket)
        {
            _rod = rod;
            _rodOwner = owner;
            _baitSocket = baitSocket;
            rodActionTransform = rod.GetComponent<ActionTransform>();
            _rodSocketHandler = rod.GetComponent<DraggableSocketHandler>();
            SubscribeToEvents();
        }

        /// <summary>What holds the rod.</summary>
        protected Socket? Place => _rodSocketHandler.OrNone()?.CurrentSocket;

        /// <summary>The first thing in its bait socket.</summary>
        protected SocketHandlerBase? Bait => _baitSocket.OrNone()?.Elements.FirstOrDefault().OrNone();

        /// <summary>What takes the fish. It may come and go with the bait.</summary>
        protected abstract Socket? Hook { get; }

        protected abstract bool CanFishHere { get; }

        /// <summary>When one of these is moved, the line comes up.</summary>
        protected virtual IEnumerable<Draggable> Company =>
            _rod.GetComponentAbove<CharacterController>()?.GetComponent<Draggable>() is { } person ? [person] : [];

        protected bool IsDown => rodActionTransform is { isOn: true };

        // By its touch a fish is caught.
        private TriggerEvents? Feeler => _baitSocket.OrNone()?.GetComponentBelow<TriggerEvents>(includeInactive: true);

        internal bool Is(Draggable thing) => _rod == thing;

        /// <summary>Lets the line down, if the rod is where one can fish, with a bait on it and no fish.</summary>
        internal void DoFishing()
        {
            if (goingInWater || rodActionTransform == null || Bait == null || Hook is { Count: > 0 } || !CanFishHere) return;
            goingInWater = true;
            Feeler?.IsEnabled = true;
            foreach (Draggable companion in Company) _forgetCompany += _rodOwner.WhenMoved(companion, RevertFishingRod);
            _rodOwner.School.Lower(rodActionTransform);
        }

        internal void RevertFishingRod()
        {
            if (IsDown) rodActionTransform!.Revert();
        }

        /// <summary>For a save: the line is up, and soon after it goes down again.</summary>
        internal void Pause()
        {
            if (!goingInWater || _rod == null) return;
            RevertFishingRod();
            rodActionTransform!.m_transform.Position.Halt(finish: true);
            _rodOwner.StartRoutine(IE_CastAgain());
        }

        internal void UnSubscribeToEvents()
        {
            _forgetRod?.Invoke();
            _forgetHook?.Invoke();
            _forgetCompany?.Invoke();
        }

        /// <summary>The line is down: from now on the fish notice the bait.</summary>
        protected virtual void RodRopeExecuteEnd()
        {
            if (Hook is { } hook) _rodOwner.Restart(ref _bite, _rodOwner.School.IE_Bite(hook));
        }

        private void RodRopeRevertStart()
        {
            goingInWater = false;
            _rodOwner.StopRoutine(_bite);
            Feeler?.IsEnabled = false;
            _forgetCompany?.Invoke();
            _forgetCompany = null;
        }

        private void SubscribeToEvents()
        {
            if (rodActionTransform is { m_transform: { } line })
            {
                line.OnRevertStart += RodRopeRevertStart;
                _forgetRod += _rodOwner.WhenGone(() => line.OnRevertStart -= RodRopeRevertStart);
                _forgetRod += _rodOwner.WhenExecuted(line, RodRopeExecuteEnd);
            }
            _forgetRod += _rodOwner.WhenPutAway(_rodSocketHandler, place => DoFishing());
            _forgetRod += _rodOwner.WhenTakenOut(_rodSocketHandler, place => RevertFishingRod());
            _forgetRod += _rodOwner.WhenTapped(_rod, DoFishing);
            _forgetRod += _rodOwner.WhenMoved(_rod, () => _rodOwner.StartRoutine(IE_FishByHand()));
            _forgetRod += _rodOwner.WhenReceived(_baitSocket, BaitSocket_onReceivedHandlerBase);
            _forgetRod += _rodOwner.WhenRemoved(_baitSocket, bait => RevertFishingRod());
            ListenToHook();
        }

        private void BaitSocket_onReceivedHandlerBase(SocketHandlerBase bait)
        {
            ListenToHook();
            DoFishing();
        }

        private void ListenToHook()
        {
            _forgetHook?.Invoke();
            _forgetHook = _rodOwner.WhenReceived(Hook, fish => RevertFishingRod()) +
                _rodOwner.WhenRemoved(Hook, fish => _rodOwner.StartRoutine(IE_CastAgain()));
        }

        /// <summary>While a finger has it, the line stays up: the hook is in the water if it is held there.</summary>
        private IEnumerator IE_FishByHand()
        {
            do
            {
                yield return null;
                bool isInWater = _rod != null && _rod.IsInHand && Hook is { Count: 0 } hook && _rodOwner.School.HasInWater(hook.Transform);
                if (isInWater) _rodOwner.School.BiteAtOnce(Hook!);
                if (!goingInWater) Feeler?.IsEnabled = isInWater;
            }
            while (_rod != null && _rod.IsInHand);
        }

        private IEnumerator IE_CastAgain()
        {
            yield return Wait.Seconds(NEXT_CAST_AFTER);
            if (_rod != null) DoFishing();
        }
    }
}
