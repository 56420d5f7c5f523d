using Framework.Actions;
using Framework.Extensions;
using IndividualFishes = Framework.Custom.Talloway15FishMovement.IndividualFishes;

namespace Framework.Custom;

/// <summary>Decides which fish of a school come to the hook of a fishing rod. Each fish likes one kind of bait.</summary>
internal static class Biting
{
    private const float SECONDS_BETWEEN_CHANCES = 1;
    private const int CHANCE_PERCENT = 10; // of a fish coming, each time
    private const float SECONDS_TO_FIRST_FISH = 10; // at most; then a fish comes for certain
    private const float SECONDS_TO_NEXT_FISH = 3; // at most

    private const float BAIT_LENGTH = 0.3f; // units from the line's end down to the bait
    private const float LENGTH_ON_LAND = 0.5f; // units that the line is let down where there is no water

    extension(Talloway15FishMovement school)
    {
        /// <summary>Lets the end of a line down to the depth at which the fish swim, however high the rod is held.</summary>
        /// <param name="reel">The action of a fishing rod that moves the end of its line.</param>
        public void LowerLine(ActionTransform reel)
        {
            Transform tip = reel.target!.Parent!;
            Vector2 end;
            if (school.IsBetweenShores(tip))
            {
                end = tip.ToLocal(new Vector2(tip.X, school.waterCollider.Bounds.Center.Y + BAIT_LENGTH));
            }
            else
            {
                Vector2 reeledIn = reel.m_transform.Position.origin;
                end = reeledIn - new Vector2(0, LENGTH_ON_LAND);
            }
            reel.SetExecutePositionValue(end);
            reel.Execute();
        }

        /// <summary>Calls one fish after another that likes the bait, until something hangs on the hook.</summary>
        public IEnumerator IE_CallFishTo(Socket hook)
        {
            float certainFrom = Time.Now + SECONDS_TO_FIRST_FISH;
            while (true)
            {
                yield return Wait.Seconds(SECONDS_BETWEEN_CHANCES);
                if (hook == null || hook.Count > 0) yield break;

                bool comes = Time.Now > certainFrom || Chance.Range(0, 100) < CHANCE_PERCENT;
                if (!comes || !school.IsBetweenShores(hook.Transform)) continue;
                if (school.FindFishThatLike(hook).Find(fish => fish.baitPosition is null) is not { } next) continue;

                // The fish may be far away, or be caught by another hook or a net. So the next one is called soon after it.
                school.Call(next, hook);
                certainFrom = Time.Now + SECONDS_TO_NEXT_FISH;
            }
        }

        /// <summary>
        /// Calls the nearest fish that likes the bait, unless one is on its way to the hook already. This is for a hook that a finger moves
        /// through the water: whenever the hook has moved on, a fish is called to its new position.
        /// </summary>
        public void CallNearestFishTo(Socket hook)
        {
            List<IndividualFishes> hungry = school.FindFishThatLike(hook);
            Vector2 bait = hook.Transform.PositionXY;
            if (hungry.Exists(fish => fish.baitPosition == bait)) return; // called before, while the hook was at just this position
            if (hungry.MinBy(fish => Vector2.Distance(fish.transform.PositionXY, bait)) is { } nearest) school.Call(nearest, hook);
        }

        /// <summary>Returns whether a point is in the water of this school.</summary>
        public bool HasInWater(Transform point)
        {
            Bounds water = school.waterCollider.Bounds;
            return school.IsBetweenShores(point) && point.Y > water.Min.Y && point.Y < water.Max.Y;
        }

        /// <summary>Returns whether a point is in the water, above it or below it.</summary>
        private bool IsBetweenShores(Transform point)
        {
            Bounds water = school.waterCollider.Bounds;
            return point.X > water.Min.X && point.X < water.Max.X;
        }

        private List<IndividualFishes> FindFishThatLike(Socket hook) =>
            school.individualFishes.FindAll(fish => fish.transform != null && Likes(fish.transform, hook));

        private void Call(IndividualFishes fish, Socket hook)
        {
            Vector2 bait = hook.Transform.PositionXY;
            school.FishGoTo(fish.transform, bait);
            fish.baitPosition = bait; // only now, because FishGoTo clears it
        }
    }

    /// <summary>
    /// Returns whether a fish likes the bait on a hook. The names of its food and of the bait are stored on the two objects.
    /// </summary>
    public static bool Likes(Transform fish, Component hook)
    {
        string? food = fish.GetComponent<DataHolderString>()?.GetValue();
        string? bait = hook.GetComponent<DataHolderString>()?.GetValue();
        if (food is null || bait is null) return false;
        return bait == food || bait == Talloway15FishMovement._specialBaitString;
    }
}
