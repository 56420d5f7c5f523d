using Framework.Actions;
using Framework.Extensions;
using IndividualFishes = Framework.Custom.Talloway15FishMovement.IndividualFishes;

namespace Framework.Custom;

/// <summary>What a school of fish does about a hook in its water.</summary>
internal static class Biting
{
    private const float A_LOOK_EACH = 1; // seconds
    private const float LONGEST_WAIT = 10; // seconds
    private const float NEXT_ONE_AFTER = 3; // seconds
    private const int BITES_IN_A_HUNDRED = 10; // of the looks that a fish takes at the bait
    private const float DANGLES_ON_LAND = 0.5f; // units
    private const float BAIT_BELOW = 0.3f; // units

    extension(Talloway15FishMovement school)
    {
        /// <summary>Lets the end of a line down to where the fish are, however high its rod is held.</summary>
        public void Lower(ActionTransform line)
        {
            Transform tip = line.target!.Parent!;
            Vector2 up = line.m_transform.Position.origin;
            line.SetExecutePositionValue(school.HasWaterAt(tip)
                ? tip.ToLocal(new Vector2(tip.X, school.waterCollider.Bounds.Center.Y + BAIT_BELOW))
                : up - new Vector2(0, DANGLES_ON_LAND));
            line.Execute();
        }

        /// <summary>Until something hangs on the hook, ever more fish that like its bait come to it.</summary>
        public IEnumerator IE_Bite(Socket hook)
        {
            float startingTime = Time.Now;
            while (true)
            {
                yield return Wait.Seconds(A_LOOK_EACH);
                if (hook == null || hook.Count > 0) yield break;
                if (Time.Now <= startingTime + LONGEST_WAIT && Chance.Range(0, 100) >= BITES_IN_A_HUNDRED) continue;
                if (!school.HasWaterAt(hook.Transform)) continue;

                // One may be far away, and another hook or a net may get it: so the next comes, too.
                if (school.FindHungry(hook).Find(fish => !fish.IsCalled) is not { } hungry) continue;
                school.Call(hungry, hook);
                startingTime = Time.Now - LONGEST_WAIT + NEXT_ONE_AFTER;
            }
        }

        /// <summary>A finger holds the hook into the water: the nearest that likes its bait comes at once, and follows it.</summary>
        public void BiteAtOnce(Socket hook)
        {
            List<IndividualFishes> hungry = school.FindHungry(hook);
            Vector2 bait = hook.Transform.PositionXY;
            if (hungry.Exists(fish => fish.IsCalled && fish.calledTo == bait)) return;
            if (hungry.MinBy(fish => Vector2.Distance(fish.transform.PositionXY, bait)) is { } nearest) school.Call(nearest, hook);
        }

        public bool HasInWater(Transform point) =>
            school.HasWaterAt(point) && point.Y > school.waterCollider.Bounds.Min.Y && point.Y < school.waterCollider.Bounds.Max.Y;

        private List<IndividualFishes> FindHungry(Socket hook) =>
            school.individualFishes.FindAll(fish => fish.transform != null && Likes(fish.transform, hook));

        private void Call(IndividualFishes fish, Socket hook)
        {
            school.FishGoTo(fish.transform, hook.Transform.PositionXY);
            fish.calledTo = fish.endValue;
        }

        private bool HasWaterAt(Transform point)
        {
            Bounds water = school.waterCollider.Bounds;
            return point.X > water.Min.X && point.X < water.Max.X;
        }
    }

    /// <summary>Whether the bait on that hook is what the fish eats.</summary>
    public static bool Likes(Transform fish, Component hook) =>
        fish.GetComponent<DataHolderString>()?.GetValue() is { } food &&
        hook.GetComponent<DataHolderString>()?.GetValue() is { } bait &&
        (bait == food || bait == Talloway15FishMovement._specialBaitString);
}
