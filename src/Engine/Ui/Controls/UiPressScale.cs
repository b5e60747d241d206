using System.Numerics;

namespace Engine;

/// <summary>Lets a widget give way under the pointer and spring back.</summary>
public sealed class UiPressScale : SceneScript, IPointer
{
    public float Pressed = 0.94f;
    public float Hover = 1;

    private const float Stiffness = 900, Damping = 28;

    private float scale = 1, speed, target = 1;
    private bool over, down;

    void IPointer.OnHover(bool over)
    {
        this.over = over;
        Aim();
    }

    void IPointer.OnPress(bool down)
    {
        this.down = down;
        Aim();
    }

    protected override void OnUpdate()
    {
        if (scale == target && speed == 0)
            return;
        float before = scale;
        // Small steps keep the spring calm when a frame takes long.
        for (float left = Math.Min(Time.Delta, 0.1f); left > 0; left -= 0.008f)
        {
            float step = Math.Min(left, 0.008f);
            speed += ((target - scale) * Stiffness - speed * Damping) * step;
            scale += speed * step;
        }
        if (Math.Abs(scale - target) < 0.001f && Math.Abs(speed) < 0.01f)
            (scale, speed) = (target, 0);
        Transform.LocalScale *= new Vector3(scale / before, scale / before, 1);
    }

    protected override void OnDisable()
    {
        Transform.LocalScale /= new Vector3(scale, scale, 1);
        (scale, speed, target, over, down) = (1, 0, 1, false, false);
    }

    private void Aim() => target = !over ? 1 : down ? Pressed : Hover;
}
