namespace Framework.Core;

public sealed partial class FileCacheService
{
    /// <summary>One copy, as the index names it.</summary>
    public class CacheEntry
    {
        internal const int FILE_BYTES = 16;
        internal const int NAME_LENGTH = 36;
        internal const string NAME_FORMAT = "D";

        public string Key = "";
        public string Hash = "";
        public byte[] FileBytes = Guid.NewGuid().ToByteArray();

        [NotSaved] public long Length;

        public string FileName => new Guid(FileBytes).ToString(NAME_FORMAT);
    }

    /// <summary>The index on disk.</summary>
    public class CacheFile
    {
        public CacheEntry[] Entries = [];
    }

    /// <summary>The right to change one key's copy. Disposing it lets the next one in.</summary>
    public sealed class Handle(string key, Action<Handle> free) : IDisposable
    {
        private readonly TaskCompletionSource _freed = new(TaskCreationOptions.RunContinuationsAsynchronously);
        private Action<Handle>? _free = free;

        public string Key => key;

        internal Task WhenFreed => _freed.Task;

        public void Dispose()
        {
            Interlocked.Exchange(ref _free, null)?.Invoke(this);
            _freed.TrySetResult();
        }
    }
}
