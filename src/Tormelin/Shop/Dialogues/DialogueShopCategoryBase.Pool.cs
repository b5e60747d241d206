using System.Runtime.CompilerServices;

namespace Tormelin;

public abstract partial class DialogueShopCategoryBase
{
    /// <summary>The templates of cells by tag, and free copies of them, for all shelves together.</summary>
    public static class Pool
    {
        private static readonly Dictionary<string, (SceneObject Blueprint, Queue<SceneObject> Free)> kinds = [];
        private static readonly ConditionalWeakTable<SceneObject, string> activeObjects = [];

        /// <summary>The first template of a tag stays as long as its scene.</summary>
        public static void Create(SceneObject blueprint, string tag)
        {
            if (!kinds.TryGetValue(tag, out var known) || !known.Blueprint.Exists)
                kinds[tag] = (blueprint, []);
        }

        /// <returns>None for an unknown tag.</returns>
        public static SceneObject? Dequeue(string tag, SceneObject parent)
        {
            if (!kinds.TryGetValue(tag, out var kind))
                return null;

            if (kind.Free.TryDequeue(out var item))
                item.Transform.SetParent(parent.Transform);
            else
                item = ScenicUIHelper.CreateChild(parent, kind.Blueprint);
            activeObjects.AddOrUpdate(item, tag);
            return item;
        }

        /// <summary>Takes a cell back; one that is not from here is destroyed.</summary>
        public static void Enqueue(SceneObject item)
        {
            if (!activeObjects.Remove(item, out string? tag))
            {
                item.Destroy();
                return;
            }

            ScenicUIHelper.HideBlueprints(item);
            kinds[tag].Free.Enqueue(item);
        }

        public static void Destroy(SceneObject item)
        {
            activeObjects.Remove(item);
            item.Destroy();
        }
    }
}
