using System.Runtime.Serialization;
using Common.Serialization;
using Common.Serialization.Binary;

namespace Common.Tests.Serialization;

public sealed class BinaryTest
{
    [Test]
    public void ValuesHaveTheirFixedPlaces()
    {
        Assert.That(BinaryHandler.ToBinary(1), Is.EqualTo(new byte[] { 1, 0, 0, 0 }));
        Assert.That(BinaryHandler.ToBinary("abc"), Is.EqualTo(new byte[] { 3, 0x61, 0x62, 0x63 }));
        byte[] list = [2, 0, 0, 0, 12, .. "System.Int32"u8, 1, 0, 0, 0, 2, 0, 0, 0];
        Assert.That(BinaryHandler.ToBinary(new List<int> { 1, 2 }), Is.EqualTo(list));
        Assert.That(BinaryHandler.ToBinary(new Order { B = 1, a = 2, C = 3 }), Is.EqualTo(new byte[] { 1, 2, 3 }));
        Assert.That(() => BinaryHandler.ToBinary(nint.Zero), Throws.ArgumentException);
    }

    [Test]
    public void EverythingComesBack()
    {
        var box = new Box
        {
            Date = new DateTime(2015, 3, 7, 9, 5, 1, 250, DateTimeKind.Utc),
            Id = Guid.NewGuid(),
            Price = 1.50m,
            Wait = TimeSpan.FromTicks(5),
            Count = 3,
            Kind = DayOfWeek.Friday,
            Orders = [new Order { B = 1 }, new LateOrder { B = 2, Delay = 7 }],
            Names = { "a", "b" },
            Table = { ["x"] = 1L, ["y"] = new ValueWithType("z") },
            Numbers = [1.5f, float.NaN],
            Anything = 5,
        };

        var copy = BinaryHandler.ToObject<Box>(BinaryHandler.ToBase64(box))!;

        Assert.That(
            (copy.Date, copy.Id, copy.Price, copy.Wait, copy.Count, copy.None, copy.Kind),
            Is.EqualTo((box.Date, box.Id, box.Price, box.Wait, box.Count, (int?)null, box.Kind)));
        Assert.That(copy.Orders[0], Is.TypeOf<Order>());
        Assert.That(((LateOrder)copy.Orders[1]).Delay, Is.EqualTo(7));
        Assert.That(copy.Names, Is.EqualTo(box.Names));
        Assert.That(copy.Table["x"], Is.EqualTo(1L));
        Assert.That(copy.Numbers, Is.EqualTo(box.Numbers));
    }

    [Test]
    public void AStreamCanNotNameJustAnyType()
    {
        using var stream = new MemoryStream();
        using (var writer = new BinaryWriter(stream, System.Text.Encoding.UTF8, leaveOpen: true))
            writer.Write("System.IO.FileSystemWatcher");
        stream.Position = 0;
        using var deserializer = new BinaryDeserializer(stream);

        Assert.That(() => deserializer.Deserialize<ValueWithType>(), Throws.TypeOf<SerializationException>());
    }

    public class Order
    {
        [Property] public byte B;
#pragma warning disable IDE1006 // its case decides its place
        [Property] public byte a;
#pragma warning restore IDE1006
        public byte Unmarked;

        [Property] public byte C { get; set; }
    }

    public sealed class LateOrder : Order
    {
        [Property] public int Delay;
    }

    public sealed class Box
    {
        /// <summary>Its type says nothing of a value, so none is written.</summary>
        [Property] public object? Anything;
        [Property] public DateTime Date;
        [Property] public Guid Id;
        [Property] public decimal Price;
        [Property] public TimeSpan Wait;
        [Property] public int? Count;
        [Property] public int? None;
        [Property] public DayOfWeek Kind;
        [Property] public Order[] Orders = [];
        [Property] public HashSet<string> Names = [];
        [Property] public Dictionary<string, object?> Table = [];
        [Property] public IList<float> Numbers = [];
    }
}
