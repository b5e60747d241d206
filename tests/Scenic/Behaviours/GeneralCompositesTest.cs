using System.Reflection;
using Common.Tree;

namespace Vorn.Scenic.Tests;

public sealed class GeneralCompositesTest
{
    private static readonly NotificationEvent[] Bare =
    [
        new(new OfferCreatedNotification { OfferItems = [] }),
        new(new ScenicDefaultCustomEventNotification()),
    ];

    private static IEnumerable<MethodInfo> Tests => typeof(GeneralComposites).GetMethods(BindingFlags.Public | BindingFlags.Static)
        .Where(node => !node.IsGenericMethod && node.GetParameters() is [.., { Name: "child" }]
            && node.Name != nameof(GeneralComposites.IsAnyCampaignRunningDecorator));

    [TestCaseSource(nameof(Tests))]
    public void WhatATestDoesNotKnowFailsIt(MethodInfo test)
    {
        var node = (Composite<object>)test.Invoke(null, [.. test.GetParameters().Select(Make)])!;
        Assert.That(node.Tick(new CancelEvent()),
            Is.EqualTo(test.Name == nameof(GeneralComposites.IsCancelEvent) ? RunStatus.Success : RunStatus.Failure));
        Assert.That(() => Array.ForEach(Bare, context => node.Tick(context)), Throws.Nothing);
    }

    [TestCase(OfferState.OK, RunStatus.Success)]
    [TestCase(OfferState.NoChargeBalance, RunStatus.Failure)]
    public void OfSeveralOffersTheFirstCounts(OfferState state, RunStatus expected)
    {
        var created = new OfferCreatedNotification
        {
            OfferItems = [new OfferItem { State = OfferState.OK }, new OfferItem { State = OfferState.NoChargeBalance }],
        };
        var node = GeneralComposites.IsCreatedOfferStateDecorator(state, GeneralComposites.EmptyAction());
        Assert.That(node.Tick(new NotificationEvent(created)), Is.EqualTo(expected));
    }

    private static object? Make(ParameterInfo parameter)
    {
        var type = parameter.ParameterType;
        if (type == typeof(Composite<object>))
            return GeneralComposites.EmptyAction();
        if (type == typeof(Type))
            return typeof(string);
        if (type == typeof(string))
            return "anything";
        return type.IsArray ? Array.CreateInstance(type.GetElementType()!, 0) : Activator.CreateInstance(type);
    }
}
