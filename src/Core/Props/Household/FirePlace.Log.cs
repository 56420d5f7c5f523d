namespace Framework.Custom;

public partial class FirePlace
{
    /// <summary>A log that has begun to burn. While the fire is out, it keeps the time that it has left.</summary>
    [Saved]
    public class Log
    {
        public Draggable draggable = null!; // the log itself
        public float startTime; // game time in seconds at which it began to burn, or was last saved
        public float remainingTime = 30; // seconds that it had left then
        public FirePlace firePlace = null!;

        private Routine? _burning; // null while the fire is out

        /// <summary>Makes an empty record, which a load fills.</summary>
        public Log() { }

        public Log(Draggable draggable, FirePlace firePlace)
        {
            this.draggable = draggable;
            this.firePlace = firePlace;
            remainingTime = firePlace.destroyDelayTime;
            StartBurning();
        }

        public void StartBurning()
        {
            StopBurning();
            _burning = firePlace.StartRoutine(IE_Burn());
        }

        public void StopBurning()
        {
            UpdateRemainingTime();
            firePlace.StopRoutine(_burning);
            _burning = null;
        }

        /// <summary>Brings <see cref="remainingTime"/> up to date before a save. The log burns on.</summary>
        public void UpdateRemainingTime()
        {
            if (_burning is null) return;
            remainingTime -= Time.Now - startTime;
            startTime = Time.Now;
        }

        private IEnumerator IE_Burn()
        {
            startTime = Time.Now;
            yield return Wait.Seconds(remainingTime);
            _burning = null;
            firePlace.RemoveLogFromList(this); // before it leaves the fireplace, which would otherwise believe that a finger took it
            if (firePlace.workingWhenFull) firePlace.GoOut();
            draggable.DestroyMe(scaleDown: false);
        }
    }
}
