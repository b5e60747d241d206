using System.Numerics;
using Common.Math;

namespace Vorn.Scenic;

/// <summary>Lets the camera glide, quickly at first and then more gently.</summary>
public sealed class ScenicCameraFocusViewComponent : IScenicViewComponent
{
    private readonly ScenicViewProxy facade;
    private readonly List<FocusTask> focusTasks = [];

    public ScenicCameraFocusViewComponent(IScenicModuleMediator parentMediator, IEnumerable<ScenicWindowElement> windowElements)
    {
        facade = parentMediator.Facade;
        foreach (var element in windowElements)
            element.OnInputEvent += (_, args) => UpdateFocusTasks(args.DeltaTime);
    }

    /// <param name="duration">In seconds.</param>
    public void FocusTileObject(TileObjectItem item, Vector3F offset, float duration) =>
        focusTasks.Add(new(item, ScenicConversionHelper.CommonToScenic(offset), facade.CameraManager.MainCamera.Position, duration));

    private void UpdateFocusTasks(float deltaTime)
    {
        for (int i = focusTasks.Count - 1; i >= 0; i--)
        {
            var task = focusTasks[i];
            task.Timer += deltaTime;
            // It may still be on its way to the screen.
            if (facade.RepresentationManager.ContainsItemRepresentation(task.Item)
                && facade.RepresentationManager.GetItemRepresentation(task.Item) is { } shown)
            {
                Move(task, shown.Position);
            }

            if (task.Timer > task.Duration)
                focusTasks.RemoveAt(i);
        }
    }

    private void Move(FocusTask task, Vector3F position)
    {
        float part = task.Duration > 0 ? Math.Clamp(task.Timer / task.Duration, 0, 1) : 1;
        float left = 1 - MathF.Sin(part * MathF.PI / 2);
        // The player may carry it elsewhere meanwhile; then the view would run after his hand.
        var target = task.Target ??=
            ScenicConversionHelper.CommonToScenic(ScenicConfig.IsometricTransform.SpaceToScreen(position)) + task.Offset;
        facade.CameraManager.MainCamera.Position =
            Vector3.Lerp(task.Start, target with { Z = task.Start.Z }, Math.Clamp(1 - (left * left), 0, 1));
    }

    private sealed class FocusTask(TileObjectItem item, Vector3 offset, Vector3 start, float duration)
    {
        public TileObjectItem Item => item;

        public Vector3 Offset => offset;

        public Vector3 Start => start;

        public float Duration => duration;

        public Vector3? Target { get; set; }

        public float Timer { get; set; }
    }
}
