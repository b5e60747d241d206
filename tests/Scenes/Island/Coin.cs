using System.Globalization;
using System.Numerics;
using Engine;

namespace Tormelin.Scenes;

/// <summary>Jumps out of a building, hangs in the air so that its number can be read, and flies into the purse.</summary>
internal sealed class Coin : SceneScript
{
    private const float JumpSeconds = 0.45f, RestSeconds = 0.35f, FlySeconds = 0.55f, SecondsBetween = 0.09f;

    private Purse purse = null!;
    private Vector3 from, top;
    private int worth;
    private float time;

    /// <param name="screen">The panel on which coins fly.</param>
    /// <param name="from">In UI units.</param>
    public static void Throw(SceneObject screen, Vector2 from, int[] worths, Purse purse)
    {
        for (int i = 0; i < worths.Length; i++)
        {
            var coin = Blueprint.Create("Samples/coin", screen).Add<Coin>();
            var side = new Vector2((i - (worths.Length - 1) / 2f) * 24 + Rnd.Range(-3f, 3f), 34 + Rnd.Range(-6f, 6f));
            (coin.purse, coin.worth, coin.time) = (purse, worths[i], -i * SecondsBetween);
            (coin.from, coin.top) = (new Vector3(from, 0), new Vector3(from + side, 0));
            coin.Object.GetBelow<UiLabel>()!.Text = string.Create(CultureInfo.InvariantCulture, $"+{worths[i]}");
            coin.OnUpdate();
        }
    }

    protected override void OnUpdate()
    {
        time += Time.Delta;
        float jump = Math.Clamp(time / JumpSeconds, 0, 1), fly = Math.Clamp((time - JumpSeconds - RestSeconds) / FlySeconds, 0, 1);
        // Up quickly and then ever more slowly; to the purse the other way round.
        var place = Vector3.Lerp(from, top, 1 - (1 - jump) * (1 - jump));
        if (fly > 0)
            place = Vector3.Lerp(place, Transform.Parent!.ToLocal(purse.Place), fly * fly);
        Transform.LocalPosition = place with { Z = 0 };
        Transform.LocalScale = new Vector3(new Vector2(Math.Min(1, jump * 2)), 1);
        if (fly < 1)
            return;
        purse.Add(worth);
        AudioPlayer.Current?.Play("coin_drop");
        Object.Destroy();
    }
}
