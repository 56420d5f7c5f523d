namespace Framework.Custom;

/// <summary>A backdrop that passes by without end, made of three copies of one picture.</summary>
[Saved]
public sealed class GraphicAnimation : Prop
{
    public LoopAnimation[] loopAnimations = [];

    private bool inited;

    protected override void WhenEnabled() => ResumeAnimation();

    protected override void Start()
    {
        PlayAnimation();
        BeforeSave(() => Array.ForEach(loopAnimations, loop => loop.PutBack())); // else each visit would shorten its way
        AfterPause(BeginAnew);
    }

    protected override void WhenDisabled() => PauseAnimation();

    public void PlayAnimation()
    {
        foreach (LoopAnimation loop in loopAnimations)
        {
            loop.SetOwner(this);
            loop.Play();
        }
    }

    public void ResumeAnimation()
    {
        if (inited) Array.ForEach(loopAnimations, loop => loop.Resume());
        inited = true;
    }

    public void PauseAnimation() => Array.ForEach(loopAnimations, loop => loop.Pause());

    private void BeginAnew()
    {
        PlayAnimation();
        if (!IsEnabled) PauseAnimation();
    }

    /// <summary>The first copy starts half way and leaves once; the other two take turns.</summary>
    [Saved]
    public class LoopAnimation
    {
        public GraphicAnimation? owner;
        public Transform transformToMoveTo = null!;
        public Transform firstSprite = null!;
        public Transform secondSprite = null!;
        public Transform thirdSprite = null!;
        public float duration;
        public Transform? copyPicture1; // only the save format asks for it

        private Tween? firstTweener;
        private Tween? secondTweener;
        private Tween? thirdTweener;
        private (Vector3 First, Vector3 Second, Vector3 Third)? _starts;

        private Tween?[] Tweeners => [firstTweener, secondTweener, thirdTweener];

        public void SetOwner(GraphicAnimation animation)
        {
            owner = animation;
            copyPicture1 = firstSprite;
        }

        /// <summary>From the beginning.</summary>
        public void Play()
        {
            PutBack();
            if (owner == null || !owner.GameObject.IsActiveInHierarchy) return;

            Vector3 goal = transformToMoveTo.Position;
            firstTweener = firstSprite.TweenPosition(goal, duration / 2).Eased(Ease.Linear);
            secondTweener = secondSprite.TweenPosition(goal, duration).Eased(Ease.Linear).Looping();
            thirdTweener = thirdSprite.TweenPosition(goal, duration, delay: duration / 2).Eased(Ease.Linear).Looping();
        }

        /// <summary>The copies rest where they begin.</summary>
        public void PutBack()
        {
            foreach (Tween? tween in Tweeners) tween?.Kill();
            _starts ??= (firstSprite.LocalPosition, secondSprite.LocalPosition, thirdSprite.LocalPosition);
            (firstSprite.LocalPosition, secondSprite.LocalPosition, thirdSprite.LocalPosition) = _starts.Value;
        }

        public void Pause() => Array.ForEach(Tweeners, tween => tween?.Pause());

        public void Resume()
        {
            if (secondTweener is { IsActive: false }) Play(); // a save came while it was hidden
            else Array.ForEach(Tweeners, tween => tween?.Resume());
        }
    }
}
